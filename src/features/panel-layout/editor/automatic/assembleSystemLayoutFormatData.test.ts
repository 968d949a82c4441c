import { countIds } from '@/domain/panel-layout/model';
import type { LayoutDeviceWithModules } from '@/domain/panel-layout/readPlan';
import { assembleSystemLayoutFormatData } from './assembleSystemLayoutFormatData';

/** `modules` is their number. Their ids are ten times the inverter's id plus their position. */
const device = (deviceId: number, deviceType: string, modules = 0): LayoutDeviceWithModules => ({
  deviceId,
  deviceSn: `SN${deviceId}`,
  deviceName: null,
  deviceType,
  stationDeviceSnListDto: Array.from({ length: modules }, (_, index) => ({
    deviceId: deviceId * 10 + index,
    deviceSn: `M${deviceId * 10 + index}`,
    deviceName: null,
    deviceType: 'PV_MODULE',
    pvShowName: null,
    pvPortNum: index + 1,
  })),
});

const draw = (...devices: LayoutDeviceWithModules[]) => {
  const { panelList, lineList } = assembleSystemLayoutFormatData(devices, countIds(0));
  const groups = panelList.map(({ panelId, x, y, cellList }) => [
    panelId,
    x,
    y,
    cellList.map(({ cellId }) => cellId),
  ]);
  return { panelList, lineList, groups };
};

test('places inverters behind their modules, and single devices below them', () => {
  const { panelList, lineList, groups } = draw(
    device(1, 'INVERTER', 2),
    device(2, 'OTHER_TYPE', 1),
    device(3, 'MICRO_INVERTER'),
    device(4, 'INVERTER'),
  );
  expect(groups).toEqual([
    [4, 0, 0, [2]],
    [5, 56, 0, [3]],
    [1, 162, 6, [6]],
    [9, 0, 82, [10]],
    [13, 0, 164, [14]],
    [11, 0, 234, [12]],
  ]);
  const leader = { panelId: 1, cellId: 6 };
  expect(lineList).toEqual([
    { lineId: 7, leader, children: [{ panelId: 4, cellId: 2 }] },
    { lineId: 8, leader, children: [{ panelId: 5, cellId: 3 }] },
  ]);
  expect(panelList[1]!.cellList[0]).toMatchObject({
    target: '3',
    cellStatus: 'Placed',
    deviceId: 11,
    deviceType: { key: 'PV_MODULE' },
    parentDeviceId: 1,
    parentDeviceSn: 'SN1',
    portNum: 2,
  });
});

test('draws any other device with modules as a micro-inverter', () => {
  const { panelList, groups } = draw(device(1, 'BATTERY', 1), device(2, 'BATTERY'), device(3, 'BATTERY'));
  expect(groups).toEqual([
    [3, 0, 0, [2]],
    [1, 106, 16, [4]],
    [6, 0, 82, [7]],
    [8, 58, 82, [9]],
  ]);
  expect(panelList[1]).toMatchObject({
    panelType: 'UNKNOWN',
    cellList: [{ deviceType: { key: 'MICRO_INVERTER' } }],
  });
});
