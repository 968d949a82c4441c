import { TemperatureUnitType } from '@/config/enums';
import { setGlobalTemperaturnUnit } from '@/core/settings';
import { assemblePhysicalLayoutData } from '@/domain/panel-layout/assembly';
import { PhysicalMode } from '@/domain/panel-layout/model';
import { readDeviceValues, readPhysicalLayout } from '@/domain/panel-layout/readPlan';
import { createPopupInfo, findPlacedDevice } from './devicePopup';

const module = { id: 1, placeholderFlag: 1, bindFlag: 1, deviceId: 7, deviceType: 'PV_MODULE', portNum: 3 };
const group = { id: 2, groupType: 'MODULE', installationTiltAngle: 14, physicalLayoutItemInfoList: [module] };
const { panelList } = assemblePhysicalLayoutData(
  readPhysicalLayout({ id: 1, deviceLayoutGroupInfoList: [group] }),
  PhysicalMode.NORMAL,
);
const { panel, cell } = findPlacedDevice(panelList, '7')!;
afterEach(() => setGlobalTemperaturnUnit(TemperatureUnitType.C));

test.each([
  [TemperatureUnitType.C, 0, { value: '0', unit: '℃' }],
  [TemperatureUnitType.F, 0, { value: '32', unit: '℉' }],
  [TemperatureUnitType.C, null, undefined],
])('shows a temperature in the unit %j, also when it freezes', (unit, temperature, shown) => {
  setGlobalTemperaturnUnit(unit);
  const info = createPopupInfo(panel, cell, readDeviceValues({ dp: 84, temperature, status: 1000 }), true);
  const found = info.valueList.find(({ title }) => title === 'Temperature');
  if (shown) expect(found).toMatchObject(shown);
  else expect(found).toBeUndefined();
  expect(info).toMatchObject({ dip: 14, portNum: 3, isOutputting: true });
});

test.each([
  ['Power', true],
  ['Production Amount', false],
])('calls a value "%s" also while it is missing', (title, isPower) => {
  expect(createPopupInfo(panel, cell, null, isPower).valueList).toMatchObject([{ title, value: null }]);
});
