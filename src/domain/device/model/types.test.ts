import { i18nt } from '@/core/i18n';
import * as types from './deviceTypes';
import * as unusedTypes from './deviceTypes.unused';
import {
  checkGatewayIsCanConfig,
  checkGatewayIsQMTMiniByModel,
  checkIsNeedCheckPasswordByDeviceConfig,
  parseGatewaySnAndPwdFromScanResult,
} from './gateways';
import {
  BatteryStatus,
  DeviceHealthStatus,
  DeviceStatus,
  parseDeviceAndHealthStatus,
  parseDeviceStatus,
} from './statuses';
import { parseBatteryStatus, parseDeviceHealthStatus } from './statuses.unused';

const { DeviceType, parseDeviceType } = types;

test('each type has its own number and its own key', () => {
  const rows = unusedTypes.getAllSupportedDeviceTypeList();
  expect(new Set(rows.map(({ type }) => type)).size).toBe(rows.length);
  for (const [name, { key }] of Object.entries(DeviceType)) {
    if (rows.some((row) => row.key === key)) expect(key).toBe(name);
  }
  for (const row of types.getPlantAllSupportedDeviceTypeList()) expect(rows).toContain(row);
  expect(types.getPlantAllSupportedDeviceTypeList(true).at(-1)).toBe(DeviceType.OTHER);
});

test('includes all types that a device can have', () => {
  const { ALL, NONE, OTHER, API, SOLAR_RADIATION_SPECTROMETER } = DeviceType;
  const rows = [
    ALL,
    NONE,
    OTHER,
    SOLAR_RADIATION_SPECTROMETER,
    API,
    ...unusedTypes.getAllSupportedDeviceTypeList(),
  ];
  expect(Object.values(DeviceType).filter((row) => !rows.includes(row))).toEqual([]);
});

test.each([
  [5, 'METER'],
  ['5', 'METER'],
  [' 05', 'METER'],
  ['METER', 'METER'],
  [7, 'OTHER_TYPE'],
  ...[-3, -2, 12, 999, '5a', 'meter', 'OTHER', 'API', '', null, undefined, {}, [5]].map(
    (type) => [type, 'NONE'] as const,
  ),
] as const)('reads the device type %j as %s', (type, name) =>
  expect(parseDeviceType(type)).toBe(DeviceType[name]),
);

test('searches only the given rows, unless there are none', () => {
  expect(parseDeviceType(5, [DeviceType.INVERTER])).toBe(DeviceType.NONE);
  expect(parseDeviceType(5, [])).toBe(DeviceType.METER);
});

test.each([
  [1, 'NORMAL', 'NORMAL'],
  ['1', 'NORMAL', 'NORMAL'],
  [2, 'NORMAL', 'ALERTING'],
  ['ALERTING', 'NORMAL', 'ALERTING'],
  ['OFFLINE', 'OFFLINE', 'OFFLINE'],
  [7, 'INACTIVATED', 'ALL'],
  [-1, 'INACTIVATED', 'ALL'],
  ['alerting', 'INACTIVATED', 'ALL'],
  ['', 'ALL', 'ALL'],
  [null, 'ALL', 'ALL'],
] as const)('reads the status %j as %s, and as %s with its alarm', (status, folded, whole) => {
  expect(parseDeviceStatus(status)).toBe(DeviceStatus[folded]);
  expect(parseDeviceStatus(status, false)).toBe(DeviceStatus[whole]);
});

test('shows an alarm as health, separately from the communication', () => {
  const { NORMAL, ALL, INACTIVATED } = DeviceStatus;
  const { Fault, Health } = DeviceHealthStatus;
  expect(parseDeviceAndHealthStatus(1)).toEqual({ commStatus: NORMAL, healthStatus: Health });
  expect(parseDeviceAndHealthStatus(2)).toEqual({ commStatus: NORMAL, healthStatus: Fault });
  // Nobody knows how a device is that has not reported.
  expect(parseDeviceAndHealthStatus(0)).toEqual({ commStatus: INACTIVATED, healthStatus: null });
  expect(parseDeviceAndHealthStatus(7)).toEqual({ commStatus: ALL, healthStatus: null });
  // A device that has reported has a network, whatever an older list says.
  const { NO_NETWORK } = DeviceStatus;
  expect([0, 1].map((status) => parseDeviceAndHealthStatus(status, true).commStatus)).toEqual([
    NO_NETWORK,
    NORMAL,
  ]);
});

test('reads health and battery states with their letter case', () => {
  const { Fault, Health, All } = DeviceHealthStatus;
  expect(['Fault', '1', 'health', 7].map(parseDeviceHealthStatus)).toEqual([Fault, Health, All, All]);
  expect(['Discharge', 'charge', 0, 3].map(parseBatteryStatus)).toEqual([
    BatteryStatus.Discharge,
    BatteryStatus.None,
    BatteryStatus.None,
    BatteryStatus.Static,
  ]);
});

test('uses the name that the user has given, or else the type', () => {
  const device = { deviceName: 'Roof', deviceType: 48 };
  expect(types.parseDeviceShownName(device)).toBe('Roof');
  expect(types.parseDeviceShownName(device, false)).toBe(i18nt('device_type_38'));
  expect(types.parseDeviceShownName({ ...device, deviceName: '' })).toBe(i18nt('device_type_38'));
  expect(types.parseDeviceShownName(null)).toBe(i18nt('device_type_00'));
  expect(types.getDeviceTypeDesc()).toBe(i18nt('device_type_1'));
  expect(types.getDeviceTypeDesc(null)).toBe('--');
});

test('knows what each type supports', () => {
  const given = [13, 'COLLECTOR', 1, '1', 'INVERTER', 16, 'PV_MODULE', -3, 0, '', 'OTHER'];
  expect(given.filter(types.checkDeviceIsGateway)).toEqual([13, 'COLLECTOR']);
  expect(given.filter(types.checkIsNeedRemoveDeviceByType)).toEqual([16, 'PV_MODULE']);
  expect(given.filter(types.checkIsPlantSupportedDeviceType)).toEqual(['COLLECTOR', 1, '1', 'INVERTER']);
  const devices = [{ deviceId: 0 }, null, { deviceId: 4 }];
  expect(devices.filter(types.checkDeviceIsVirtual)).toEqual([{ deviceId: 0 }, null]);
});

test('knows how a gateway is connected to the network', () => {
  expect(['1,2', '12', '1, 2', '', 2].filter(checkGatewayIsCanConfig)).toEqual(['1,2']);
  const networkings = [1, 4, '5', 'smartblelink', null];
  expect(networkings.filter(checkIsNeedCheckPasswordByDeviceConfig)).toEqual([4, '5']);
  const models = ['QMT-Mini-2', 'QMT', '', null];
  expect(models.filter((model) => checkGatewayIsQMTMiniByModel(model))).toEqual(['QMT-Mini-2']);
});

test.each([
  ['SN123', 'SN123', ''],
  ['序列号 SN 123\n,Pass word', 'SN123', 'Pass word'],
  ['SN123,first,second', 'SN123', 'first'],
])('splits the scanned code %j', (text, loggerSn, loggerPwd) =>
  expect(parseGatewaySnAndPwdFromScanResult(text)).toEqual({ loggerSn, loggerPwd }),
);
