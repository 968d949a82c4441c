import { type Check, id, list, Mismatch, maybe, number, oneOf, record, text } from '../check';
import { now } from '../clock';
import { refuse, route } from '../route';
import { state } from '../state';
import { deviceFor } from '../world/access';
import { type Device, takesOrders } from '../world/devices';
import { DEVICE_TYPES } from '../world/deviceTypes';
import { reportTime } from '../world/energy';
import { firmwareOf, lastUpgrade, startUpgrade, upgradeProgress } from '../world/firmware';
import type { House } from '../world/houses';
import { link, linkedTo, nearby, unitOf } from '../world/links';
import { orderStatus, placeOrder } from '../world/orders';

/** A task that the service hands to a device. */
interface Task {
  id: number;
  sent: number;
  ends: number;
  isRefused: boolean;
  /** Told once the order has been carried out. */
  result?: string;
}
const tasks = state((): Task[] => []);

const SEARCHES = 6000;

const scenes = { SWITCH: 15, FIND: 28, LINK: 29 } as const;

const json: Check<unknown> = (value, name) => {
  try {
    return JSON.parse(text(value, name));
  } catch {
    throw new Mismatch(`${name} must be JSON text`);
  }
};

const task = record({
  name: text,
  deviceId: id,
  releaseTimeType: oneOf(0),
  orderContentType: oneOf(1),
  sceneOrderRule: oneOf(...Object.values(scenes)),
  orderParams: json,
  timeoutSec: number,
});

const deviceList = list(record({ sn: text, product: maybe(text) }));
const entries = record({ deviceList });
const toggle = record({ v: oneOf(0, 1), functionCode: oneOf('SWITCH') });

function start(house: House, device: Device, { sceneOrderRule, orderParams }: ReturnType<typeof task>) {
  if (sceneOrderRule === scenes.SWITCH) {
    // The order contains the state that the user saw, not the wanted one.
    const { v } = toggle(orderParams, 'orderParams');
    return placeOrder(house, device, 'SWITCH', { 7133: v ? '1001' : '1000' });
  }
  // Only its gateway passes orders about links on to a unit.
  const unit = house.devices.find(
    ({ type, id: unitId, gatewayId = unitId }) => type === 'MICRO_STORAGE_IN_ONE' && gatewayId === device.id,
  );
  if (!unit) return refuse(412, 'OR_CONTROL_OR_UPGRADE_NOT_SUPPORT_ERROR');
  const times = { sent: now(), ends: now() + SEARCHES, isRefused: unit.state === 3 };
  if (sceneOrderRule === scenes.FIND)
    return { ...times, result: JSON.stringify({ deviceList: nearby(house) }) };
  // Only the unit has this list then. The service learns it from the app.
  entries(orderParams, 'orderParams');
  return times;
}

function taskStatus(each: Task) {
  const status = orderStatus(each);
  return { status, result: (status === 666 && each.result) || '' };
}

/** The unit with all its linked devices, each with its own data. */
function group(house: House, device: Device) {
  const unit = unitOf(house, device);
  const serial = (wanted?: number) => house.devices.find((each) => each.id === wanted)?.sn ?? null;
  return (unit ? [unit, ...linkedTo(house, unit)] : [device]).map((each) => ({
    deviceId: each.id,
    deviceName: each.type,
    deviceState: each.state,
    sn: each.sn,
    productId: each.productId,
    gatewaySn: serial(each.gatewayId),
    gatewayId: each.gatewayId ?? null,
    parentSn: serial(each.parentId),
    parentId: each.parentId ?? null,
    collectionTime: reportTime(house, each),
    timeZone: house.region.timezone,
  }));
}

const ofUnits = `:deviceType{${DEVICE_TYPES.MICRO_STORAGE_IN_ONE}}`;

export const deviceOrders = [
  route(
    'POST',
    '/batch-s/order-timing-task/save',
    { body: record({ tasks: list(task) }) },
    ({ account, body }) => ({
      tasks: body.tasks.map((each) => {
        const { house, device } = deviceFor(account, each.deviceId, 'editDevice');
        const started: Task = { ...start(house, device, each), id: 8001 + tasks.current.length };
        tasks.current.push(started);
        return { id: started.id };
      }),
    }),
  ),
  route('POST', '/batch-s/order-timing-task/get-by-ids', { body: list(id) }, ({ body }) =>
    tasks.current
      .filter((each) => body.includes(String(each.id)))
      .map((each) => ({ taskStatus: taskStatus(each) })),
  ),
  route(
    'POST',
    `/device-s/device/${ofUnits}/device-comm-info`,
    { body: record({ ids: list(id) }) },
    ({ account, body }) => ({
      data: body.ids.map((each) => {
        const { house, device } = deviceFor(account, each);
        return { id: device.id, commList: group(house, device) };
      }),
    }),
  ),
  route(
    'POST',
    `/device-s/device/${ofUnits}/device-comm-info/fix`,
    { body: record({ deviceId: id, deviceList }) },
    ({ account, body }) => {
      const { house, device } = deviceFor(account, body.deviceId, 'editDevice');
      link(
        house,
        device,
        body.deviceList.map(({ sn }) => sn),
      );
      return {};
    },
  ),
  route('GET', '/order-s/order/manager/get-device-code/:productId/:deviceId', {}, ({ account, params }) => ({
    supportControl: takesOrders(deviceFor(account, params.deviceId).device),
  })),
  route(
    'POST',
    '/order-s/order/firmware/app/list/ota',
    { body: record({ deviceId: id, lan: text }) },
    ({ account, body, language }) => {
      const { device } = deviceFor(account, body.deviceId);
      return [
        {
          id: device.id * 10 + 1,
          ...firmwareOf(device),
          categoryId: 1,
          categoryName: language === 'zh' ? '主固件' : 'Main firmware',
          categoryRemark: '',
          versionKey: 'MAIN_1',
        },
      ];
    },
  ),
  route(
    'GET',
    '/order-s/order/action/last',
    { query: record({ deviceId: id, language: text, orderType: oneOf('2') }) },
    ({ account, query }) => {
      const upgrade = lastUpgrade(deviceFor(account, query.deviceId).device);
      if (!upgrade) return {};
      const { status, percent } = upgradeProgress(upgrade);
      return {
        orderId: upgrade.orderId,
        orderType: 2,
        status,
        versionKey: upgrade.versionKey,
        progressLogs: [{ currentProgress: String(percent) }],
      };
    },
  ),
  route(
    'POST',
    '/order-s/order/action/upgrade/ota/send',
    {
      body: record({
        deviceId: id,
        categoryId: id,
        id,
        checkMaxSeconds: number,
        termType: oneOf('ios', 'android'),
      }),
    },
    ({ account, body }) => {
      const { device } = deviceFor(account, body.deviceId, 'editDevice');
      const upgrade = lastUpgrade(device);
      if (upgrade && upgradeProgress(upgrade).status < 500) refuse(412, 'OR_THERE_ARE_ORDER_BEING_SENT');
      if (!firmwareOf(device).needUpgrade) refuse(412, 'OR_FIRMWARE_VERSION_ERROR');
      startUpgrade(device, 'MAIN_1');
      return {};
    },
  ),
];
