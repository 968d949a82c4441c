import type { LayoutDeviceWithModules } from '@/domain/panel-layout/readPlan';
import { buildModuleList, findFolded } from './bindingRows';

const device = (deviceId: number) => ({ deviceId, deviceSn: `SN${deviceId}`, deviceName: '' });
const inverter = (deviceId: number): LayoutDeviceWithModules => ({
  ...device(deviceId),
  deviceType: 'INVERTER',
  stationDeviceSnListDto: [1, 2].map((port) => ({
    ...device(deviceId * 10 + port),
    deviceType: 'PV_MODULE',
    pvShowName: `PV${port}`,
    pvPortNum: port,
  })),
});

test('shows which devices have a place, and folds inverters without a free one', () => {
  const bound = { selectedList: ['11', '12', '21'], isIgnoreSelectedDevice: false };
  const rows = buildModuleList([inverter(1), inverter(2)], bound);
  expect(rows.map(({ choice }) => choice?.deviceId)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
    undefined,
    22,
  ]);
  const [full, free] = [rows[0]!.key, rows[3]!.key];
  expect(findFolded(rows, [], false)).toEqual([full]);
  expect(findFolded(rows, [full, free], false)).toEqual([free]);
  expect(findFolded(rows, [], true)).toEqual([]);
  const without = buildModuleList([inverter(1), inverter(2)], { ...bound, isIgnoreSelectedDevice: true });
  expect(without.map(({ deviceSn }) => deviceSn)).toEqual(['SN1', 'SN2', 'SN22']);
});
