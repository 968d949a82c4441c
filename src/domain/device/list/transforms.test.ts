import { DeviceBrandType } from '../model/brands';
import { DeviceType, getPlantAllSupportedDeviceTypeList } from '../model/deviceTypes';

import * as lists from './transforms';

const sort = lists.transformDeviceListSortByType;

test('sorts the devices by type, others last, and leaves out modules', () => {
  const answer = [{ deviceType: 13 }, { deviceType: 16 }, {}, { deviceType: 18 }, { deviceType: '1' }];
  expect(sort(answer).map(({ deviceType }) => deviceType)).toEqual(['1', 18, 13, null]);
  expect([null, {}, '', []].map((none) => sort(none))).toEqual([[], [], [], []]);
});

test('adds the connections of its gateway to each device', () => {
  const logger = { deviceType: 18, deviceSn: 'L', communicationMode: '1,2', productId: 'p' };
  const rows = sort([logger, ...['L', 'unknown', null].map((gatewaySn) => ({ deviceType: 15, gatewaySn }))]);
  expect(rows.map((row) => [row.gatewayCommunicationMode, row.gatewayProductId])).toEqual([
    ['1,2', 'p'],
    [null, null],
    [null, null],
    ['1,2', 'p'],
  ]);
});

test('distinguishes a device without a network from one that is connecting', () => {
  const logger = { deviceType: 18, deviceSn: 'W', deviceStatus: 0, communicationMode: '2' };
  const others = [{ deviceStatus: 1 }, { communicationMode: '1,2' }, { communicationMode: null }];
  const rows = sort([logger, ...others.map((other) => ({ ...logger, ...other }))]);
  expect(rows.map(({ hasNoNetwork }) => hasNoNetwork)).toEqual([true, false, false, false]);
  // The unit's gateway is not that of the socket, which names it while it is linked.
  const socket = { ...logger, deviceType: 52, brand: 131, deviceSn: 'S', gatewaySn: 'W', parentSn: 'U' };
  const connecting = { W: Date.now() };
  expect(sort([logger, socket], null, connecting).map((row) => row.hasNoNetwork)).toEqual([true, false]);
});

test.each([
  ['its own right', { deviceId: 1, productId: 'p' }, { 1: true, p: false }, true],
  ['its own refusal', { deviceId: 1, productId: 'p' }, { 1: false, p: true }, false],
  ['the right of its product', { deviceId: 2, productId: 'p' }, { 1: false, p: true }, true],
  ['no product', { deviceId: 1 }, { 1: true }, false],
  ['no rights known', { deviceId: 1, productId: 'p' }, null, false],
])('lets a device be controlled by %s', (_, device, rights, isControllable) =>
  expect(sort([device], rights as Record<string, boolean>)[0]?.supportControl).toBe(isControllable),
);

test('groups devices and includes empty groups, unless there are no devices', () => {
  const devices = sort([
    { deviceType: 1, deviceStatus: 2, newDevice: 1 },
    { deviceType: 34, deviceStatus: 'OFFLINE' },
    { deviceType: 5 },
  ]);
  const byType = lists.transformDeviceListMergeByType(devices);
  expect(Object.keys(byType)).toEqual(getPlantAllSupportedDeviceTypeList(true).map(({ key }) => key));
  expect(byType['METER']).toHaveLength(1);
  expect(byType['OTHER']).toEqual([]);

  const counts = (groups: Record<string, unknown[]>) =>
    Object.entries(groups).map(([key, group]) => `${key} ${group.length}`);
  expect(counts(lists.transformDeviceListMergeByType4Alarm(devices))).toEqual([
    'INVERTER 1',
    'PCS 0',
    'MICRO_STORAGE_IN_ONE 0',
    'MICRO_INVERTER 0',
    'BATTERY 0',
    'OPTIMIZER 1',
    'COLLECTOR 0',
  ]);
  // Devices with an alarm count as reporting. Those that have never reported are still connecting.
  expect(counts(lists.transformDeviceListMergeByCommStatus(devices))).toEqual([
    'NORMAL 1',
    'OFFLINE 1',
    'INACTIVATED 1',
  ]);
  expect(lists.transformDeviceListMergeByType([])).toEqual({});
  expect(lists.transformNewAddedDeviceList(devices)).toEqual([devices[0]]);
});

test('selects devices by type and brand, and virtual ones on request', () => {
  const devices = sort([
    { deviceType: 52, deviceId: 1, brand: '131' },
    { deviceType: 5, deviceId: 2, brand: 131 },
    { deviceType: 5, deviceId: 0, brand: 131, gatewaySn: 'L' },
    { deviceType: 5, deviceId: 4, brand: 1 },
  ]);
  const pick = (isWithVirtual: boolean) =>
    lists
      .transformDeviceListFilterByTypeAndBrand(
        devices,
        [DeviceType.SOCKET, DeviceType.METER],
        DeviceBrandType.BRIMWICK,
        isWithVirtual,
      )
      .map(({ deviceId }) => deviceId);
  expect(pick(false)).toEqual([1, 2]);
  expect(pick(true)).toEqual([1, 2, null]);
  expect(lists.transformDeviceSn4DeviceList(devices).map(({ deviceSn }) => deviceSn)).toContain('L');
});
