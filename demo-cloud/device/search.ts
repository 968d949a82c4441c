import { type Checked, id, list, maybe, number, record, text } from '../check';
import { pageOf, paging } from '../paging';
import { refuse, route } from '../route';
import { deviceFor, houseFor, may } from '../world/access';
import type { Device } from '../world/devices';
import { type House, houses } from '../world/houses';
import { deviceDetail, tree } from './details';
import { deviceRows, deviceType } from './lists';

const takesPage = record(paging);

interface Wanted {
  type?: string;
  state?: number;
  sn?: string;
}
const isWanted =
  ({ type, state, sn = '' }: Wanted) =>
  (device: Device) =>
    device.type === (type ?? device.type) &&
    device.state === (state ?? device.state) &&
    device.sn.toLowerCase().includes(sn.trim().toLowerCase());

/** Searches by serial number, in descending order by default. */
function search(among: House[], wanted: Wanted, query: Checked<typeof takesPage>) {
  const rows = among.flatMap((house) => deviceRows(house, isWanted(wanted)));
  rows.sort((a, b) => a.deviceSn.localeCompare(b.deviceSn));
  if (query['order.direction'] !== 'ASC') rows.reverse();
  return pageOf(rows, query);
}

const listRoute = (path: 'inverter' | 'meter', type: Device['type']) =>
  route(
    'GET',
    `/maintain-s/operating/station/:houseId/${path}`,
    { query: record({ ...paging, deviceStatus: maybe(number), systemId: maybe(id), sn: maybe(text) }) },
    ({ account, params, query }) =>
      search(
        [houseFor(account, params.houseId, 'seeDevices')],
        { type, state: query.deviceStatus, sn: query.sn },
        query,
      ),
  );

const isGateway = ({ type }: Device) => type === 'COLLECTOR' || type === 'DTU';

export const deviceSearch = [
  listRoute('inverter', 'INVERTER'),
  listRoute('meter', 'METER'),
  route(
    'GET',
    '/maintain-s/operating/station/:houseId/collector',
    { query: record({ ...paging, deviceState: maybe(number), systemId: maybe(id) }) },
    ({ account, params, query }) =>
      search(
        [houseFor(account, params.houseId, 'seeDevices')],
        { type: 'COLLECTOR', state: query.deviceState },
        query,
      ),
  ),
  route(
    'GET',
    '/maintain-s/operating/system/device/:deviceType/list',
    { query: record({ ...paging, sn: maybe(text), powerTypeList: text }) },
    ({ account, params, query }) =>
      search(
        houses.current.filter((house) => may(account, house.id, 'seeDevices')),
        { type: deviceType(params.deviceType, 'deviceType'), sn: query.sn },
        query,
      ),
  ),
  route(
    'POST',
    '/maintain-s/power/system/deviceList',
    {
      query: takesPage,
      body: record({
        stationId: maybe(id),
        stationName: maybe(text),
        connectState: maybe(number),
        deviceSn: maybe(text),
        deviceType: maybe((value, name) => deviceType(String(value), name)),
        language: text,
        parentDeviceSn: maybe(text),
        powerTypeList: list(text),
      }),
    },
    ({ account, query, body }) =>
      search(
        houses.current.filter(
          (house) =>
            may(account, house.id, 'seeDevices') &&
            house.id === (body.stationId ?? house.id) &&
            house.name.includes(body.stationName ?? ''),
        ),
        { type: body.deviceType, state: body.connectState, sn: body.deviceSn },
        query,
      ),
  ),
  route(
    'GET',
    '/maintain-s/operating/station/:houseId/device',
    { query: record({ deviceId: id }) },
    ({ account, query, language }) => {
      const { house, device } = deviceFor(account, query.deviceId);
      return deviceDetail(house, device, language);
    },
  ),
  route('GET', '/maintain-s/power/system/:houseId/gateway', {}, ({ account, params }) =>
    deviceRows(houseFor(account, params.houseId, 'seeDevices'), isGateway),
  ),
  route('GET', '/maintain-s/operating/system/:houseId/tree', {}, ({ account, params }) => {
    const house = houseFor(account, params.houseId, 'seeDevices');
    return house.devices
      .filter(({ gatewayId, parentId, isHidden }) => !gatewayId && !parentId && !isHidden)
      .map((device) => tree(house, device));
  }),
  route(
    'GET',
    '/maintain-s/power/system/gateway/:gatewaySn/device',
    { query: record({ deviceSn: maybe(text), page: number, size: number }) },
    ({ account, params, query }) => {
      const house =
        houses.current.find(({ devices }) => devices.some(({ sn }) => sn === params.gatewaySn)) ??
        refuse(412, 'DEVICE_NOT_FOUND');
      const rows = deviceRows(houseFor(account, house.id, 'seeDevices'), isWanted({ sn: query.deviceSn }));
      return pageOf(
        rows.filter(({ gatewaySn }) => gatewaySn === params.gatewaySn),
        query,
      );
    },
  ),
  // Devices behind a gateway join its house automatically, so there is nothing left to add.
  route(
    'POST',
    '/maintain-s/power/system/:houseId/device',
    { body: list(id) },
    ({ account, params, body }) => {
      const { devices } = houseFor(account, params.houseId, 'addDevice');
      if (!body.every((wanted) => devices.some((device) => String(device.id) === wanted)))
        refuse(412, 'DEVICE_NOT_FOUND');
      return body;
    },
  ),
];
