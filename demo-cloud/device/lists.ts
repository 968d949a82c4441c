import type { Account } from '../account/accounts';
import { filled, id, list, maybe, number, oneOf, record, text, truth } from '../check';
import { refuse, route } from '../route';
import { deviceFor, houseFor, may } from '../world/access';
import { type Device, isControlled, partOf, takesOrders } from '../world/devices';
import { DEVICE_TYPES } from '../world/deviceTypes';
import { reportTime, round, type Snapshot, snapshotAt } from '../world/energy';
import { disconnect, type House, houses } from '../world/houses';
import { gatewayIdOf } from '../world/links';
import { modulesOf } from '../world/roofPlans';
import { configOf } from './upkeep';

const PRODUCERS: Device['type'][] = [
  'INVERTER',
  'MICRO_INVERTER',
  'PCS',
  'OPTIMIZER',
  'TYPE_OFF_GRID_INVERTER',
];

function production({ type, source }: Device, { flows, today, ever }: Snapshot) {
  if (!PRODUCERS.includes(type)) return {};
  return {
    generationPower: round(partOf(flows, source), 0),
    generation: round(partOf(today, source)),
    generationTotal: round(partOf(ever, source)),
  };
}

function snapshotOf(house: House, device?: Device) {
  const time = reportTime(house, device);
  return house.history && time !== undefined ? snapshotAt(house.history, time) : undefined;
}

export function deviceRows(house: House, isWanted: (device: Device) => boolean = () => true) {
  const newest = snapshotOf(house);
  const serial = (wanted?: number) => house.devices.find((device) => device.id === wanted)?.sn ?? null;

  return house.devices
    .filter((device) => !device.isHidden && isWanted(device))
    .map((device) => {
      const { parentId = null } = device;
      const gatewayId = gatewayIdOf(device) ?? null;
      const snapshot = device.silentSince || device.state === 0 ? snapshotOf(house, device) : newest;
      return {
        id: device.id,
        deviceId: device.id,
        deviceSn: device.sn,
        deviceName: device.name,
        deviceType: DEVICE_TYPES[device.type],
        deviceStatus: device.state,
        productId: device.productId,
        brand: device.brand,
        gatewaySn: serial(gatewayId ?? undefined),
        gatewayId,
        parentSn: serial(parentId ?? undefined),
        parentId,
        communicationMode: device.communicationMode ?? null,
        newDevice: device.isNew ? 1 : 0,
        collectionTime: snapshot?.time,
        ...(snapshot && production(device, snapshot)),
        ...(device.type === 'METER' &&
          snapshot && {
            featureData: JSON.stringify({ Pt1: String(partOf(snapshot.flows, device.source)) }),
          }),
        config: configOf(device).type,
      };
    });
}

export const deviceType = (value: unknown, name: string) => {
  const wanted = text(value, name);
  const found = Object.entries(DEVICE_TYPES).find(([key, type]) => key === wanted || String(type) === wanted);
  return found?.[0] ?? oneOf(...Object.keys(DEVICE_TYPES))(value, name);
};

const typesOf = (owned: House[]) => [
  ...new Set(
    owned.flatMap(({ devices }) =>
      devices.filter(({ isHidden }) => !isHidden).map(({ type }) => DEVICE_TYPES[type]),
    ),
  ),
];

const takesOrdersFrom = (account: Account, deviceId: string) => {
  const { house, device } = deviceFor(account, deviceId);
  return may(account, house.id, 'editDevice') && takesOrders(device);
};

export const deviceLists = [
  route(
    'GET',
    '/maintain-s/fast/device/NoDeviceType/:houseId/device-list',
    { query: record({ systemId: maybe(id), isNeedVirtualDevice: truth }) },
    ({ account, params }) => deviceRows(houseFor(account, params.houseId, 'seeDevices')),
  ),
  route(
    'GET',
    '/maintain-s/fast/device/:houseId/device-list',
    { query: record({ deviceType, deviceStatus: maybe(number), systemId: maybe(id) }) },
    ({ account, params, query }) =>
      deviceRows(
        houseFor(account, params.houseId, 'seeDevices'),
        ({ type, state }) => type === query.deviceType && state === (query.deviceStatus ?? state),
      ),
  ),
  route(
    'POST',
    '/order-s/order/action/control/check-auth',
    { body: record({ deviceIds: list(id) }) },
    ({ account, body }) => ({
      data: Object.fromEntries(
        body.deviceIds.map((deviceId) => [deviceId, takesOrdersFrom(account, deviceId) ? 1 : 0]),
      ),
    }),
  ),
  route('POST', '/order-s/order/manager/check-support-order', { body: list(id) }, ({ account, body }) =>
    body.map((deviceId) => ({ deviceId, isSupport: takesOrdersFrom(account, deviceId) })),
  ),
  route('POST', '/order-s/order/manager/check-product-support', { body: list(filled) }, ({ body }) => {
    const controlled = houses.current.flatMap(({ devices }) => devices).filter(isControlled);
    return Object.fromEntries(
      body.map((wanted) => [wanted, controlled.some(({ productId }) => productId === wanted) ? '1' : '0']),
    );
  }),
  route(
    'GET',
    '/maintain-s/fast/device/:houseId/device-types',
    { query: record({ systemId: maybe(id) }) },
    ({ account, params }) => typesOf([houseFor(account, params.houseId, 'seeDevices')]),
  ),
  route('GET', '/station-s/station/device-types', {}, ({ account }) =>
    typesOf(houses.current.filter(({ id: houseId }) => may(account, houseId, 'seeDevices'))),
  ),
  route(
    'GET',
    '/maintain-s/operating/station/:houseId/microInverter/pvmodule/list',
    { query: record({ systemId: maybe(id), microInverterId: id }) },
    ({ account, query }) => {
      const { house, device } = deviceFor(account, query.microInverterId);
      return modulesOf(house, device).map((module) => ({
        deviceId: module.id,
        deviceSn: module.sn,
        deviceType: DEVICE_TYPES.PV_MODULE,
        productId: module.productId,
      }));
    },
  ),
  route(
    'POST',
    '/maintain-s/power/system/:houseId/device/:deviceId',
    { body: record({ name: filled, systemId: maybe(id) }) },
    ({ account, params, body }) => {
      const { device } = deviceFor(account, params.deviceId, 'editDevice');
      device.name = body.name;
      device.isNew = false;
      return {};
    },
  ),
  route(
    'DELETE',
    '/maintain-s/power/system/:houseId/device',
    { body: list(id) },
    ({ account, params, body }) => remove(account, params.houseId, body),
  ),
  route('DELETE', '/maintain-s/power/system/hearthLoom/:houseId/device', { body: id }, (call) =>
    remove(call.account, call.params.houseId, [call.body]),
  ),
];

/** Removing a gateway also removes all devices that report through it. */
function remove(account: Account, houseId: string, deviceIds: string[]) {
  const house = houseFor(account, houseId, 'removeDevice');
  const isNamed = (deviceId?: number) => deviceIds.includes(String(deviceId));
  if (!house.devices.some((device) => isNamed(device.id))) refuse(412, 'DEVICE_NOT_FOUND');
  disconnect(house, (device) => isNamed(device.id) || isNamed(device.gatewayId) || isNamed(device.parentId));
  return {};
}
