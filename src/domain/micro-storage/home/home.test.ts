import type { DeviceDetailInfo, DevicePushRecord } from '@/domain/device/model/records';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { MicroStorageWorkMode } from '../model';
import { transformMicroStorageDetailInfo } from '../transforms';
import { type FlowPowers, getFlowLayout } from './flow';
import { getLinkedPowers, getLiveValues, keepPush, withPushes } from './values';

const IN = { acInput: 300, acOutput: 200 };
const OUT = { acInput: 200, acOutput: 200 };
const layoutOf = (socketCount: number, meterCount: number, powers: Partial<FlowPowers>, mode = 'ELEC_COST') =>
  getFlowLayout({
    workMode: MicroStorageWorkMode[mode as 'ELEC_COST'],
    socketCount,
    meterCount,
    powers: { solar: 500, acInput: null, acOutput: null, socket: 0, grid: null, ...powers },
  });

describe('the cards and lines around a battery', () => {
  // Sockets, meters and powers, then the cards above and below, the lower lines, and the value shown on them.
  test.each([
    [0, 0, IN, 'SOLAR', 'AC_INPUT', { center: 'TO_START' }, null],
    [0, 0, OUT, 'SOLAR', 'AC_OUTPUT', { center: 'TO_END' }, null],
    [2, 0, { ...IN, socket: 60 }, 'SOLAR AC_INPUT', 'SOCKET', { center: 'TO_END' }, null],
    [
      2,
      0,
      { ...OUT, socket: 60 },
      'SOLAR',
      'AC_OUTPUT SOCKET',
      { left: 'TO_END', horizontal: 'TO_END' },
      null,
    ],
    [
      0,
      1,
      { ...IN, grid: 400 },
      'SOLAR',
      'GRID LOAD',
      { left: 'TO_START', horizontal: 'TO_END' },
      'AC_INPUT',
    ],
    [
      0,
      1,
      { ...OUT, grid: 400 },
      'SOLAR',
      'GRID LOAD',
      { left: null, right: 'TO_END', horizontal: 'TO_END' },
      'AC_OUTPUT',
    ],
    [
      0,
      1,
      { ...OUT, grid: -50 },
      'SOLAR',
      'GRID LOAD',
      { left: 'TO_END', right: 'TO_END', horizontal: null },
      'AC_OUTPUT',
    ],
    [0, 1, OUT, 'SOLAR', 'GRID LOAD', { left: null, right: 'TO_END', horizontal: 'STATIC' }, 'AC_OUTPUT'],
    [
      2,
      1,
      { ...IN, socket: 60, grid: -5 },
      'SOLAR',
      'GRID SOCKET',
      { left: 'TO_START', horizontal: 'TO_END' },
      'AC_INPUT',
    ],
    [
      2,
      1,
      { ...OUT, socket: 60, grid: 9 },
      'SOLAR',
      'GRID SOCKET',
      { left: null, right: 'TO_END', horizontal: 'TO_END' },
      'AC_OUTPUT',
    ],
    [
      2,
      1,
      { ...OUT, socket: 60, grid: -9 },
      'SOLAR',
      'GRID SOCKET',
      { left: 'TO_END', right: 'TO_END', horizontal: null },
      'AC_OUTPUT',
    ],
    [
      2,
      1,
      { ...OUT, grid: -9 },
      'SOLAR',
      'GRID SOCKET',
      { left: 'TO_END', right: 'TO_END', horizontal: 'STATIC' },
      'AC_OUTPUT',
    ],
  ])('%i sockets, %i meters, %j', (sockets, meters, powers, top, bottom, down, badge) => {
    const layout = layoutOf(sockets, meters, powers);
    expect([layout?.top.join(' '), layout?.bottom.join(' '), layout?.badge]).toEqual([top, bottom, badge]);
    expect(layout?.down).toEqual(down);
  });

  test('shows no linked devices away from home, and no diagram in other modes', () => {
    expect(layoutOf(2, 1, OUT, 'PORTABLE_OUTDOOR')).toMatchObject({
      top: ['SOLAR', 'AC_INPUT'],
      up: { left: 'TO_START', right: 'TO_START' },
      bottom: ['AC_OUTPUT'],
    });
    expect(layoutOf(0, 0, OUT, 'MIXED_OPTIMIZATION')).toBeNull();
  });
});

describe('live values', () => {
  const now = Date.parse('2026-06-22T12:00Z') / 1000;
  const setClock = (seconds: number) => jest.useFakeTimers({ now: seconds * 1000 });
  beforeEach(() => void setClock(now + 10));
  afterAll(() => void jest.useRealTimers());
  const data = (fields: Record<string, string>) => [
    { name: '', fieldList: Object.entries(fields).map(([storageName, value]) => ({ storageName, value })) },
  ];
  const device = (fields: Record<string, string>) =>
    ({ deviceId: 7, collectionTime: now, paramCategoryList: data(fields) }) as unknown as DeviceDetailInfo;
  const push = (collectionTime: number, fields: Record<string, string>) =>
    ({ deviceId: 7, collectionTime, realStatus: { data: data(fields) } }) as unknown as DevicePushRecord;

  test('pushed values count only if they are newer, and never for the output of the day', () => {
    const detail = transformMicroStorageDetailInfo(device({ 6002: '40', 2263: '1.5' }), 'UTC');
    const sentAt = (time: number) =>
      getLiveValues(detail, keepPush({}, push(time, { 6002: '55', 2263: '9' })));
    expect(sentAt(now)).toMatchObject({ batterySoc: 40, dailyOutput: 1.5 });
    expect(sentAt(now + 1)).toMatchObject({ batterySoc: 55, dailyOutput: 1.5 });
    // The unit's clock is ahead.
    const early = transformMicroStorageDetailInfo({ ...device({}), collectionTime: now + 90 }, 'UTC');
    setClock(now + 11);
    expect(getLiveValues(early, keepPush({}, push(now + 11, { 6002: '55' })))?.batterySoc).toBe(55);
  });

  test('follow the unit after the phone has been set back by an hour', () => {
    const before = keepPush({}, push(now, { 6002: '55' }));
    setClock(now - 3600);
    const detail = transformMicroStorageDetailInfo(device({ 6002: '56' }), 'UTC');
    expect(getLiveValues(detail, before)?.batterySoc).toBe(56);
    setClock(now - 3599);
    const after = keepPush(before, push(now - 3599, { 6002: '57' }));
    expect(getLiveValues(detail, after)?.batterySoc).toBe(57);
  });

  test('linked devices follow their pushed records in order of time', () => {
    const late = keepPush(keepPush({}, push(now + 9, { Pt1: '-80' })), push(now + 5, { Pt1: '70' }));
    const meters = withPushes([device({ Pt1: '300' })], late);
    expect(getLinkedPowers([], meters)).toMatchObject({ socketTotalPower: 0, meterTotalPower: -80 });
    expect(getLinkedPowers([], [])).toMatchObject({ meterTotalPower: null });
    const offline = [{ ...device({ Pt1: '300' }), deviceState: DeviceStatus.OFFLINE.key }];
    expect(getLinkedPowers([], offline)).toMatchObject({ meterTotalPower: null });
  });
});
