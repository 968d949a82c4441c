import { id, list, oneOf, record, text } from '../check';
import { now } from '../clock';
import { onTopic } from '../push';
import { type Language, route } from '../route';
import { deviceFor, houseFor, may } from '../world/access';
import type { Device } from '../world/devices';
import { reportTime, snapshotAt } from '../world/energy';
import { type Category, type Field, type Value, type View, viewOf } from '../world/fields';
import { type House, houses } from '../world/houses';
import { gatewayIdOf } from '../world/links';
import { lastOrder, orderStatus, pendingOrder } from '../world/orders';
import { deviceRefresh } from '../world/quickRefresh';
import { categoriesOf } from '../world/readings';

/** Values are sent as text: formatted, and as the device reported them. */
export function toText(value: Value, { digits }: Field, language: Language = 'en') {
  if (value === undefined) return undefined;
  if (typeof value === 'number') {
    const number = Number(value.toFixed(digits)).toString();
    return { value: number, orgValue: number };
  }
  return typeof value === 'string'
    ? { value, orgValue: value }
    : { value: value.text[language], orgValue: value.code };
}

const toCategory =
  (view: View, language: Language, isWanted = (_: Field) => true) =>
  ({ tag, name, fields }: Category) => ({
    name: name[language],
    tag,
    fieldList: fields.filter(isWanted).flatMap((field) => {
      const texts = toText(field.value(view), field, language);
      return texts
        ? [{ key: field.name[language], storageName: field.code, ...texts, unit: field.unit }]
        : [];
    }),
  });

/** Last report of a device, and its pending order. */
function statusOf(house: House, device: Device, language: Language) {
  const time = reportTime(house, device);
  if (!house.history || time === undefined) return {};
  // Read it first, because calculating the day may take long.
  const pending = pendingOrder(device);
  const last = lastOrder(device);
  const view = viewOf(house, device, snapshotAt(house.history, time));
  const categories = categoriesOf(device);
  return {
    collectionTime: time,
    realStatus: {
      collectionTime: time,
      functionCode: last?.functionCode,
      executeStatus: last && orderStatus(last),
      data: categories.map(toCategory(view, language)),
      // Phase of a battery unit.
      extend: device.type === 'MICRO_STORAGE_IN_ONE' ? JSON.stringify({ dbxw: 1 }) : undefined,
      refreshStatus: deviceRefresh(house, device) === 'ENABLE',
    },
    desireStatus: pending && {
      functionCode: pending.functionCode,
      data: [
        {
          name: pending.functionCode,
          tag: 'desire',
          fieldList: Object.entries(pending.settings).map(([storageName, value]) => ({
            key: storageName,
            storageName,
            value,
            orgValue: value,
            unit: '',
          })),
        },
      ],
    },
  };
}

export function deviceDetail(house: House, device: Device, language: Language) {
  const status = statusOf(house, device, language);
  const gatewayId = gatewayIdOf(device);
  return {
    deviceId: device.id,
    deviceSn: device.sn,
    name: device.name,
    type: device.type,
    parDeviceId: gatewayId,
    parDeviceSn: house.devices.find((each) => each.id === gatewayId)?.sn,
    productId: device.productId,
    deviceState: device.state,
    timeZone: house.region.timezone,
    ...status,
    paramCategoryList: status.realStatus?.data ?? [],
    // These devices show their strings and phases as a table.
    configModule: ['INVERTER', 'MICRO_INVERTER'].includes(device.type)
      ? JSON.stringify({ admc: 1000 })
      : undefined,
  };
}

const request = { siteId: id, language: text, needRealTimeDataFlag: oneOf('true') };
const detail = { body: record({ deviceId: id, ...request }) };

const detailRoute = (version: '' | '/v2' | '/v3') =>
  route('POST', `/device-s/device${version}/detail`, detail, ({ account, body, language }) => {
    const { house, device } = deviceFor(account, body.deviceId);
    return deviceDetail(house, device, language);
  });

onTopic('D_', (deviceId, account) => {
  for (const house of houses.current) {
    const device = house.devices.find((each) => String(each.id) === deviceId);
    if (device && device.state !== 3 && may(account, house.id, 'seeDevices'))
      return { deviceId: device.id, ...statusOf(house, device, 'en') };
  }
  return undefined;
});

/** Returns a gateway with all devices behind it, as a tree. */
export function tree(house: House, device: Device): object {
  const isBelow = (each: Device) =>
    each !== device && (each.parentId === device.id || (!each.parentId && each.gatewayId === device.id));
  return {
    deviceId: device.id,
    sn: device.sn,
    deviceName: device.type,
    deviceState: device.state,
    productId: device.productId,
    childList: house.devices.filter(isBelow).map((each) => tree(house, each)),
  };
}

export const deviceDetails = [
  detailRoute(''),
  detailRoute('/v2'),
  detailRoute('/v3'),
  route(
    'POST',
    '/device-s/device/v2/detail-list',
    { body: record({ deviceIds: list(id), ...request }) },
    ({ account, body, language }) => {
      const house = houseFor(account, body.siteId, 'seeDevices');
      return {
        data: house.devices
          .filter((device) => body.deviceIds.includes(String(device.id)))
          .map((device) => deviceDetail(house, device, language)),
      };
    },
  ),
  route('GET', '/device-s/device/get-communication/:deviceId', {}, ({ account, params }) => {
    const { house, device } = deviceFor(account, params.deviceId);
    return [tree(house, device)];
  }),
  route(
    'GET',
    '/device-s/device/originalData',
    { query: record({ deviceId: id }) },
    ({ account, query, language }) => {
      const { house, device } = deviceFor(account, query.deviceId);
      const { collectionTime, realStatus } = statusOf(house, device, language);
      const fields = realStatus?.data.flatMap(({ fieldList }) => fieldList) ?? [];
      return {
        deviceId: device.id,
        collectionTime,
        data: Object.fromEntries(fields.map(({ storageName, orgValue }) => [storageName, orgValue])),
      };
    },
  ),
  route(
    'POST',
    '/device-s/device/quick-refresh/status',
    { body: record({ deviceId: id }) },
    ({ account, body }) => {
      const { house, device } = deviceFor(account, body.deviceId);
      return { status: deviceRefresh(house, device) };
    },
  ),
  route('GET', '/deviceConfig-s/mix/current-timestamp', {}, () => Math.floor(now() / 1000)),
  route('POST', '/deviceConfig-s/mix/last-frame', { body: list(text) }, ({ body }) =>
    houses.current.flatMap((house) =>
      house.devices
        .filter(({ sn }) => body.includes(sn))
        .map((device) => ({ deviceSn: device.sn, timestamp: reportTime(house, device) ?? null })),
    ),
  ),
];
