import { FirmwareUpgradeState } from '@/domain/device/firmware/model';
import { findRunning, readUpgrade, toRows } from './rows';

const { IDLE, DOWNLOADING, CANCELED, SUCCESSFUL, FAILED } = FirmwareUpgradeState;

test.each([
  [SUCCESSFUL, 'MAIN', 'done'],
  [FAILED, 'MAIN', 'failed'],
  [DOWNLOADING, 'MAIN', 'running'],
  // The previous order, or one for another component, says nothing about this row.
  [SUCCESSFUL, 'BMS', 'unknown'],
  [FAILED, null, 'unknown'],
  [IDLE, undefined, 'none'],
] as const)('an order in state %i for %s means %s', (state, versionKey, meaning) => {
  expect(readUpgrade({ versionKey: 'MAIN' }, { state, versionKey })).toBe(meaning);
});

test('a component without a name uses the last order of its device', () => {
  expect(readUpgrade({ versionKey: null }, { state: SUCCESSFUL, versionKey: null })).toBe('done');
});

test('finds the part that is being upgraded', () => {
  const part = (versionKey: string) => ({
    versionKey,
    versionId: versionKey,
    categoryId: 1,
    categoryName: null,
    categoryRemark: null,
    newestVersion: '2',
    currentVersion: '1',
    needUpgrade: 1,
    hasNewVersion: true,
  });
  const devices = [
    { title: 'Logger', deviceId: 1, deviceSn: null },
    { title: 'Gone', deviceId: null, deviceSn: null },
    { title: 'Meter', deviceId: 2, deviceSn: null },
  ];
  const rows = toRows(devices, { 2: [part('MAIN'), part('BMS')], 1: [part('MAIN')] });
  expect(rows.map(({ title, versionKey }) => `${title} ${versionKey}`)).toEqual([
    'Logger MAIN',
    'Meter MAIN',
    'Meter BMS',
  ]);
  const orders = {
    1: { state: SUCCESSFUL, versionKey: 'MAIN' },
    2: { state: DOWNLOADING, versionKey: 'BMS' },
  };
  expect(findRunning(rows, orders)).toEqual({ row: rows[2], step: DOWNLOADING });
  expect(findRunning(rows, { 2: { state: CANCELED, versionKey: null } })).toBeNull();
});
