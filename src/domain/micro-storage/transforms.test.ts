import { MicroStoragePhaseType, parserMicroStoragePhaseType } from '@/domain/device/model/phases';
import { readDeviceDetail } from '@/domain/device/model/readRecords';
import type { DeviceRealStatus } from '@/domain/device/model/records';
import { BatteryStatus, DeviceStatus } from '@/domain/device/model/statuses';
import { toData } from '@/domain/device/model/testFields';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from '@/domain/device/values/reports';
import {
  findOutputSourceType,
  MicroStorageNetworkType,
  MicroStorageOutputSourceMode,
  MicroStorageWorkMode,
} from './model';
import * as transforms from './transforms';

const { PERSONAL_USE, ELEC_COST, PORTABLE_OUTDOOR } = MicroStorageWorkMode;
const real = (values: Parameters<typeof toData>[0], rest: Partial<DeviceRealStatus> = {}) => ({
  collectionTime: 100,
  functionCode: null,
  executeStatus: null,
  extend: null,
  refreshStatus: false,
  data: toData(values),
  ...rest,
});
const desire = (functionCode: string, values: Parameters<typeof toData>[0]) => ({
  functionCode,
  data: toData(values),
});

afterEach(() => void jest.useRealTimers());
const setClock = (time: string) => jest.useFakeTimers({ now: new Date(time) });

test.each([
  [{ 1500: '', 1501: '120' }, 'solarPower', 120],
  [{ 1501: '120', 1500: '80' }, 'solarPower', 80],
  [{ 2102: '100', 2103: '50' }, 'outputPower', 150],
  [{ 2103: '50 W' }, 'outputPower', 50],
  [{ 2102: '-' }, 'outputPower', null],
  [{ 6000: '-350' }, 'batteryPower', 350],
  [{ 7101: '1000', 7106: '1003' }, 'workMode', null],
  [{ 7101: '1001', 7106: '1002' }, 'workMode', PORTABLE_OUTDOOR],
  [{ 7106: '1002' }, 'workMode', null],
  [{ 619: '1003' }, 'networkType', MicroStorageNetworkType.UNKNOWN],
  [{}, 'networkType', null],
  [{ 7119: '1001', 7124: '1000' }, 'pvConnected', true],
  [{ 6001: '1002' }, 'batteryStatus', BatteryStatus.Discharge],
  [{ 6001: '9' }, 'batteryStatus', BatteryStatus.None],
] as const)('reads from %j the %s', (values, name, value) =>
  expect(transforms.transformMicroStorageFieldListData(toData(values))[name]).toEqual(value),
);

test('never shows data of an earlier day as live, by the local time of the house', () => {
  setClock('2024-05-10T23:30:00Z');
  const detail = readDeviceDetail({
    deviceId: 7,
    deviceState: 1,
    collectionTime: Date.parse('2024-05-10T21:30:00Z') / 1000,
    paramCategoryList: toData({ 6002: '80' }),
    realStatus: { extend: '{"dbxw":2}' },
  });
  // In Berlin midnight is between the two times.
  expect(transforms.transformMicroStorageDetailInfo(detail, 'Europe/Berlin')).toMatchObject({
    batterySoc: null,
    heatingPower: 60,
    state: DeviceStatus.NORMAL,
    phaseType: MicroStoragePhaseType.L2,
  });
  expect(transforms.transformMicroStorageDetailInfo(detail, 'Atlantic/Azores').batterySoc).toBe(80);
  const pushed = { deviceId: 7, collectionTime: 5, realStatus: real({ 6002: '60' }), desireStatus: null };
  expect(transforms.transformMicroStorageWebSocketInfo(pushed)).toMatchObject({ batterySoc: 60 });
});

test.each([
  ['ELEC_COST', { 7106: '1001' }, ELEC_COST],
  ['PERSONAL_USE', { 7106: '1002' }, PERSONAL_USE],
  ['PERSONAL_USE', {}, PERSONAL_USE],
  ['EMERGENCY_POWER', { 7106: '1002' }, PORTABLE_OUTDOOR],
])('a pending order %s with %j shows as the mode', (functionCode, values, mode) => {
  const info = {
    ...noDeviceInfo,
    realStatus: real({ 7101: '1001' }),
    desireStatus: desire(functionCode, values),
  };
  expect(transforms.transformStrageyInfo(info).workMode).toBe(mode);
});

test('takes only its own setting from a pending order', () => {
  const settings = { 6105: '20', 7155: '1000', 7154: '1001', 25500: '1001', 26002: '300' };
  const asked = { 6105: '50', 7155: '1001', 7154: '1002', 25500: '1002', 26002: '900' };
  const info = {
    ...noDeviceInfo,
    realStatus: real(settings, { functionCode: 'ELEC_COST', executeStatus: 666 }),
    desireStatus: desire('EMERGENCY_POWER', asked),
  };
  const shown = transforms.transformStrageyInfo(info);
  expect(shown).toMatchObject({
    desireFuncCode: 'EMERGENCY_POWER',
    realFuncCode: 'ELEC_COST',
    realExecuteStatus: 666,
    emergencyPower: 50,
    isOpenQuickRefresh: true,
    outputSourcePolicyMode: MicroStorageOutputSourceMode.BASE_METER,
    workMode: PERSONAL_USE,
  });
  expect(shown.todayBatteryChargePlan?.[0]?.type).toBe('CHARGING');
  expect(shown.eleDemandHourDetails?.slice(0, 3)).toEqual([0, 300, 0]);
});

test('uses the newer of the two reports', () => {
  const info = { ...noDeviceInfo, paramCategoryList: toData({ 6105: '9' }), realStatus: real({ 6105: '5' }) };
  const reserve = (collectionTime: number | null) =>
    transforms.transformStrageyInfo({ ...info, collectionTime }).emergencyPower;
  expect([101, 100, null].map(reserve)).toEqual([9, 5, 5]);
});

test('reads the plan as periods from 00:00 to 24:00', () => {
  const table = (first: number) => (from: number, to: number, code: string | number) =>
    Object.fromEntries(Array.from({ length: to - from }, (_, i) => [first + from + i, code]));
  const [hours, powers] = [table(25_500), table(25_524)];
  const plan = transforms.transformBatteryChargeModeValue(
    toData({ ...hours(0, 7, '1001'), ...hours(17, 24, '1002'), ...powers(0, 5, 500), ...powers(5, 12, 800) }),
  );
  expect(plan).toMatchObject([
    { startTime: '00:00', endTime: '05:00', type: 'CHARGING', power: '500' },
    { startTime: '05:00', endTime: '07:00', type: 'CHARGING', power: '800' },
    { startTime: '07:00', endTime: '17:00', type: 'STATIC' },
    { startTime: '17:00', endTime: '24:00', type: 'DISCHARGE', power: null },
  ]);
  const read = transforms.transformBatteryChargeModeValue;
  expect(read(toData(hours(0, 24, '1000')))).toMatchObject([{ startTime: '00:00', endTime: '24:00' }]);
  expect([read(toData({ 25500: '1003', 25524: '500' })), read([])]).toEqual([[], null]);

  // Returns the state of the plan at a time, by the clock of the house.
  const now = (time: string) => {
    setClock(time);
    return transforms.findChargingNowPeriod(plan, 'Asia/Shanghai')?.type;
  };
  expect(['2024-05-10T15:59:00Z', '2024-05-10T23:00:00Z', '2024-05-10T22:59:00Z'].map(now)).toEqual([
    'DISCHARGE',
    'STATIC',
    'CHARGING',
  ]);
  expect(transforms.findChargingNowPeriod(null)).toBeNull();
});

test('reads the demand of each hour, and skips the codes between them', () => {
  const read = transforms.transformElectricityDemandDetailsValue;
  expect(read(toData({ 26000: 'x', 26046: '120' }))).toEqual([...Array(23).fill(0), 120]);
  expect([read(toData({ 26001: '5' })), read([])]).toEqual([[], null]);
  setClock('2024-05-10T16:30:00Z');
  expect(transforms.findEleDemandNowPeriod([7, 8], 'Asia/Shanghai')).toBe(7);
  expect(transforms.findEleDemandNowPeriod([], 'Asia/Shanghai')).toBeNull();
});

test('finds rows by their codes, as number or text', () => {
  const { AUTOMATIC, BASE_METER, MANUAL } = MicroStorageOutputSourceMode;
  expect([-1, '0-1', 'x', null].map(findOutputSourceType)).toEqual([AUTOMATIC, BASE_METER, MANUAL, MANUAL]);
  const { L2, NONE } = MicroStoragePhaseType;
  expect([2, '2', null, 9].map(parserMicroStoragePhaseType)).toEqual([L2, L2, NONE, NONE]);
  expect(transforms.transformPhaseStatus({ realStatus: real({}, { extend: '{"dbxw":' }) })).toBe(NONE);
});

test('reads saved strategies', () => {
  const isAuto = (isAutomatic?: number) =>
    transforms.transformOutputSouce({ strategy: { isAutomatic } }).isAuto;
  expect([1, 2, undefined].map(isAuto)).toEqual([true, false, true]);
  expect(transforms.transformEmergencyPower({ strategy: { reservePower: '20' } })).toEqual({ ratio: 20 });
  expect(transforms.transformEmergencyPower({})).toEqual({ ratio: null });
});

test('says when a device has last reported, and whether that was today', () => {
  const time = Date.parse('2023-11-14T22:21:00Z') / 1000;
  const info = {
    collectionTime: 1000,
    realStatus: real({}, { collectionTime: time }),
    timezone: 'Asia/Shanghai',
  };
  setClock('2023-11-15T10:00:00Z');
  expect(transformDeviceLastUpdateTimeInfo(info)).toEqual({
    time,
    paramTime: 1000,
    realTime: time,
    isCurrentDay: true,
    showTime: '2023/11/15 06:21 UTC+08:00',
  });
  setClock('2023-11-15T16:00:00Z');
  expect(transformDeviceLastUpdateTimeInfo(info)).toMatchObject({
    time,
    isCurrentDay: false,
    showTime: null,
  });
  expect(transformDeviceLastUpdateTimeInfo(noDeviceInfo)).toMatchObject({ time: null, isCurrentDay: false });
});
