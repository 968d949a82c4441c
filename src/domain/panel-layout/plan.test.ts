import { DecimalPointType } from '@/config/enums';
import { setGlobalDecimalPointType } from '@/core/settings';
import {
  assembleElectrialConnectionData,
  assembleElectricGroups,
  assemblePhysicalLayoutData,
} from './assembly';
import { PhysicalMode } from './model';
import {
  parseSystemLayoutElectricDataList4Comma,
  setValueForDeviceOfBarChart,
  setValueForDeviceOfDayChart,
  VALUE_BANDS,
} from './overlay';
import { readElectricLayout, readPhysicalLayout } from './readPlan';
import { getElectricalConnectionSaveBody, getPhysicalLayoutSaveBody } from './saveBodies';

const module = (id: number, xaxisIndex: number, rest: object = {}) => ({
  id,
  xaxisIndex,
  yaxisIndex: 1,
  placeholderFlag: 1,
  bindFlag: 1,
  deviceId: id * 10,
  deviceType: 'PV_MODULE',
  deviceLayoutGroupId: 1,
  ...rest,
});
const inverter = {
  ...module(20, 1),
  deviceId: '200',
  deviceType: 'INVERTER',
  deviceLayoutGroupId: 2,
};
const modules = [
  module(10, 1),
  module(11, 2),
  module(12, 3, { bindFlag: 0, deviceName: 'Free' }),
  module(13, 4, { placeholderFlag: 0 }),
  module(14, 5, { deviceId: 100 }),
];
const layout = readPhysicalLayout({
  id: 7,
  lastModifiedDate: 'today',
  deviceLayoutGroupInfoList: [
    { id: 1, groupType: 'MODULE', rowNum: 1, columnNum: 5, physicalLayoutItemInfoList: modules },
    { id: 2, groupType: 'PARENT', xaxisIndex: 300, physicalLayoutItemInfoList: [inverter] },
  ],
});
const connections = readElectricLayout([
  [
    { parentPhysicalLayoutItemDto: inverter, physicalLayoutItemDto: modules[0], groupIndex: 1 },
    // Its place was deleted.
    { parentPhysicalLayoutItemDto: inverter, physicalLayoutItemDto: null, groupIndex: 1 },
    { parentPhysicalLayoutItemDto: inverter, physicalLayoutItemDto: modules[1], groupIndex: 1 },
  ],
  [{ parentPhysicalLayoutItemDto: inverter, physicalLayoutItemDto: modules[4], groupIndex: 2 }],
  [{ parentPhysicalLayoutItemDto: null, physicalLayoutItemDto: modules[2], groupIndex: 3 }],
]);
const { panelList } = assemblePhysicalLayoutData(layout, PhysicalMode.NORMAL);
const wiring = assembleElectricGroups(connections);

test('reads groups, places and wires, and refuses a group without its places', () => {
  expect(panelList.map(({ panelType }) => panelType)).toEqual(['MODULE', 'INVERTER']);
  expect(panelList[0]!.cellList.map(({ cellStatus, deviceId }) => [cellStatus, deviceId])).toEqual([
    ['Placed', 100],
    ['Placed', 110],
    ['NoDevice', null],
    ['Blank', null],
    ['Placed', 100],
  ]);
  expect(
    wiring.map(({ root, lineList }) => [root?.cellId, ...lineList.map(({ cellList }) => cellList.length)]),
  ).toEqual([
    [20, 2, 1],
    [undefined, 1],
  ]);
  expect(() => readPhysicalLayout({ id: 7, deviceLayoutGroupInfoList: [{ id: 1 }] })).toThrow();
});

test('adds the values to plan and wiring, and leaves a fifth of the scale above the best module', () => {
  const day = [{ seqId: 3, powerMap: { 100: 500, 110: 59.994, 200: 4200 } }];
  const power = setValueForDeviceOfDayChart(day, 3, panelList, wiring);
  expect(power.physicalPanelList[0]!.cellList.map(({ value, color }) => [value, color])).toEqual([
    ['500', VALUE_BANDS[4]],
    ['59.99', VALUE_BANDS[0]],
    [null, '#BDBFC3'],
    [null, '#BDBFC3'],
    // The same device again.
    ['--', VALUE_BANDS[0]],
  ]);
  expect(power.electricPanelList[0]!.root).toMatchObject({ value: '4.2', unit: 'kW', color: '#2761D1' });
  expect(power).toMatchObject({ physicalMaxValue: 600, physicalMinValue: 0, electricMaxValue: 600 });

  const none = setValueForDeviceOfDayChart(day, -1, panelList, wiring);
  expect(none).toMatchObject({ physicalMaxValue: null, physicalMinValue: null, electricMinValue: null });
  const dusk = setValueForDeviceOfDayChart([{ seqId: 4, powerMap: { 100: 0 } }], 4, panelList, wiring);
  const getFirst = ({ physicalPanelList }: typeof none) => physicalPanelList[0]!.cellList[0];
  expect(getFirst(none)).toMatchObject({ value: '--', color: '#BDBFC3' });
  expect(getFirst(dusk)).toMatchObject({ value: '0', color: '#BDBFC3' });
});

test.each([
  ['before sunrise', 0, null, '#BDBFC3'],
  ['at noon', 0.5, 1, VALUE_BANDS[2]],
  ['in the morning', 0.17, 0.2, VALUE_BANDS[4]],
])('a good module does not look like a broken one %s', (_, genValue, physicalMaxValue, color) => {
  const energy = setValueForDeviceOfBarChart([{ id: '110', genValue }], panelList, wiring);
  expect(energy).toMatchObject({ physicalMaxValue, electricMaxValue: physicalMaxValue });
  expect(energy.physicalPanelList[0]!.cellList[1]).toMatchObject({ value: `${genValue}`, color });
});

test('uses the decimal comma on modules and inverters alike', () => {
  setGlobalDecimalPointType(DecimalPointType.COMMA);
  const day = [{ seqId: 1, powerMap: { 110: 59.5, 200: 4200 } }];
  const { electricPanelList } = setValueForDeviceOfDayChart(day, 1, panelList, wiring);
  const [group] = parseSystemLayoutElectricDataList4Comma(electricPanelList);
  setGlobalDecimalPointType(DecimalPointType.PERIOD);
  expect([group!.root!.value, group!.lineList[0]!.cellList[1]!.value]).toEqual(['4,2', '59,5']);
});

test('sends new places without an id, and wires with the stored ids, but not to places that are gone', () => {
  const [group] = assemblePhysicalLayoutData(layout, PhysicalMode.EDIT).panelList;
  // The new group has the same number as a stored place.
  const added = {
    ...group!,
    panelId: 11,
    target: '11',
    cellList: [{ ...group!.cellList[0]!, cellId: 98, target: '98' }],
  };
  const body = getPhysicalLayoutSaveBody(1002, 7, 'today', [group!, added]);
  expect(body.deviceLayoutGroupSaveList).toMatchObject([
    {
      id: 1,
      target: '1',
      physicalLayoutItemList: [{ id: 10, target: '10' }, {}, {}, { placeholderFlag: 0 }, {}],
    },
    {
      id: null,
      target: '11',
      physicalLayoutItemList: [{ id: null, target: '98', deviceLayoutGroupId: null }],
    },
  ]);

  const stored = readPhysicalLayout({
    id: 7,
    lastModifiedDate: 'now',
    deviceLayoutGroupInfoList: [
      {
        id: 1,
        target: '1',
        physicalLayoutItemInfoList: modules.map((each) => ({ ...each, target: `${each.id}` })),
      },
      { id: 2, target: '2', physicalLayoutItemInfoList: [{ ...inverter, target: '20' }] },
      { id: 3, target: '11', physicalLayoutItemInfoList: [{ id: 30, target: '98' }] },
    ],
  });
  const [line] = assembleElectrialConnectionData(connections);
  const gone = { panelId: 4, cellId: 40 };
  const drawn = { ...line!, children: [...line!.children, gone, { panelId: 11, cellId: 98 }] };
  const sent = getElectricalConnectionSaveBody([drawn, { lineId: 5, children: [gone] }], stored);
  expect(sent.electricLayoutGroupItemSaveList).toEqual([
    [10, 11, 30].map((id) => ({
      deviceLayoutPanelId: 7,
      parentPhysicalLayoutItemId: 20,
      physicalLayoutItemId: id,
    })),
  ]);
});
