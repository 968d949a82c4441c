import {
  joinDeviceVersions,
  transformDeviceFirmwareUpgradeState,
  transformDeviceVersion,
} from './transforms';

const order = { orderId: 9, orderType: 2, status: 100, versionKey: 'MAIN' };
test.each([
  [
    'runs',
    { progressLogs: [{ currentProgress: '45' }, { currentProgress: '12' }] },
    { state: 100, progress: 45 },
  ],
  ['has just begun', { status: 0, progressLogs: [] }, { state: 0, progress: 0 }],
  ['is another order', { orderType: 1 }, { state: -1 }],
  ['was called off', { status: 400 }, { state: -1 }],
  ['was never ordered', { orderId: null }, { state: -1 }],
])('tells that an upgrade %s', (_, changes, progress) =>
  expect(transformDeviceFirmwareUpgradeState({ ...order, ...changes })).toMatchObject(progress),
);

test('new firmware of the gateway counts as much as that of the device', () => {
  const parts = (...needed: unknown[]) =>
    transformDeviceVersion(needed.map((needUpgrade) => ({ needUpgrade })));
  const { allVersionList, newVersionList } = joinDeviceVersions({ 1: parts('1', 0), 2: [], 3: parts(1) });
  expect([allVersionList.length, newVersionList.length]).toEqual([3, 2]);
});
