import { transformDeviceListSortByType } from '@/domain/device/list/transforms';
import { getDeviceGroups, getLivePower, keepOpenGroups } from './deviceGroups';

const groupsOf = (...devices: object[]) => getDeviceGroups(transformDeviceListSortByType(devices));

test('groups devices by type, and counts those that need attention', () => {
  const groups = groupsOf(
    { deviceType: 18, deviceStatus: 'OFFLINE' },
    { deviceType: 'METER', deviceStatus: 0, newDevice: 1 },
    ...[1, 2, 3, 3, null].map((deviceStatus) => ({ deviceType: 1, deviceStatus })),
  );
  const short = groups.map(({ type, devices, notable, hasNew }) => [
    type.key,
    devices.length,
    notable.map(({ status, count }) => `${status.title} ${count}`).join(),
    hasNew,
  ]);
  expect(short).toEqual([
    ['INVERTER', 5, 'device_fault 1,device_offline 2', false],
    ['METER', 1, 'device_inactivated 1', true],
    ['COLLECTOR', 1, 'device_offline 1', false],
  ]);
  expect(groupsOf()).toEqual([]);
});

test('a group only starts open if it is the first one when it first appears', () => {
  const [meter, logger, inverter] = [{ deviceType: 5 }, { deviceType: 18 }, { deviceType: 1 }];
  let open = keepOpenGroups({}, groupsOf(meter, logger));
  expect(open).toEqual({ METER: true, COLLECTOR: false });
  expect(keepOpenGroups(open, groupsOf(meter, meter, logger))).toBe(open);
  open = keepOpenGroups({ METER: false, COLLECTOR: true }, groupsOf(inverter, meter, logger));
  expect(open).toEqual({ INVERTER: true, METER: false, COLLECTOR: true });
  expect(keepOpenGroups(open, groupsOf(logger))).toEqual({ COLLECTOR: true });
});

test.each([
  ['an inverter', { deviceType: 1, generationPower: 3180 }, '3.18kW'],
  ['an inverter at night', { deviceType: 'INVERTER', generationPower: 0 }, '0W'],
  ['an offline inverter', { deviceType: 1, deviceStatus: 3, generationPower: 3180 }, null],
  ['an inverter that said nothing', { deviceType: 1 }, null],
  ['a meter', { deviceType: 5, featureData: '{"Pt1":"-860"}' }, '-860W'],
  ['a meter with broken data', { deviceType: 5, featureData: '{"Pt1"' }, null],
  ['a logger', { deviceType: 18, generationPower: 5 }, undefined],
])('shows the power of %s', (_, device, shown) => {
  const [item] = transformDeviceListSortByType([device]);
  expect(item && getLivePower(item)?.toString()).toBe(shown);
});
