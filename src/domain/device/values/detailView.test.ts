import { DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { readDeviceDetail } from '../model/readRecords';
import { toData } from '../model/testFields';
import { createDeviceRtViewConfig, type ElectricTableCell } from './detailView';

type Values = Parameters<typeof toData>[0];
interface Options {
  isFahrenheit?: boolean;
  isComma?: boolean;
  type?: string;
  productId?: string;
  configModule?: string;
}
const withTables = { type: 'INVERTER', configModule: '{"admc":"1000"}' };
const pcs = { productId: '0_5419_46', type: 'PCS' };

function build(categories: [tag: string, values: Values][], options: Options = {}) {
  const { isFahrenheit, isComma, type = 'METER', ...rest } = options;
  const paramCategoryList = categories.flatMap(([tag, values]) => toData(values, tag));
  return createDeviceRtViewConfig(
    readDeviceDetail({ paramCategoryList, ...rest }),
    TemperatureUnitType[isFahrenheit ? 'F' : 'C'],
    DecimalPointType[isComma ? 'COMMA' : 'PERIOD'],
    type,
  );
}
/** Returns rows of four cells as text, without the heading. */
const rowsOf = (table: ElectricTableCell[] = []) =>
  Array.from({ length: table.length / 4 - 1 }, (_, row) =>
    table.slice(row * 4 + 4, row * 4 + 8).map(({ showValue, unit }) => `${showValue ?? '--'}${unit}`),
  ).map((row) => row.join(' '));

test.each<[readonly [string, string], string, Options]>([
  [['999', 'kWh'], '999kWh', {}],
  [['1234.5', 'kWh'], '1.23MWh', {}],
  [['0.22', 'kWh'], '220Wh', {}],
  [['12.50', 'kWh'], '12.5kWh', {}],
  [['1500', 'W'], '1.5kW', {}],
  [['--', 'kWh'], '', {}],
  [['on', 'W'], 'onW', {}],
  [['25', '℃'], '25℃', {}],
  [['25', '℃'], '77.0℉', { isFahrenheit: true }],
  [['12.5', 'V'], '12,5V', { isComma: true }],
  [['12.', 'V'], '12,0V', { isComma: true }],
  [['192.168.1.7', ''], '192.168.1.7', { isComma: true }],
  [['Running 1.5', ''], 'Running 1.5', { isComma: true }],
])('shows %j as %s', (given, text, options) => {
  const [section] = build([['other', { X: given }]], options);
  expect(section?.entitys.map(({ showValue, unit }) => `${showValue}${unit}`)).toEqual([text]);
});

test('leaves the answer unchanged, and keeps the points in version numbers', () => {
  const detail = readDeviceDetail({ paramCategoryList: toData({ V: ['2.1', ''] }, 'version') });
  const before = structuredClone(detail);
  const [version] = createDeviceRtViewConfig(detail, TemperatureUnitType.F, DecimalPointType.COMMA, 1);
  expect(version?.entitys[0]?.showValue).toBe('2.1');
  expect(detail).toEqual(before);
});

test('starts with the section about the device itself, and opens it', () => {
  const sections = build(['electric', 'basic', 'other', 'version'].map((tag) => [tag, {}]));
  expect(sections.map(({ categoryName, isExpand }) => [categoryName, isExpand])).toEqual([
    ['basic', true],
    ['version', true],
    ['electric', false],
    ['other', false],
  ]);
  expect(build([])).toEqual([]);
});

const electric: Values = {
  DV1: ['540', 'V'],
  DC1: ['2', 'A'],
  DP1: ['1080', 'W'],
  DV2: ['530', 'V'],
  AV1: ['230', 'V'],
  A_Fo1: ['50', 'Hz'],
  XDC1: ['1', 'A'],
  Rest: ['7', ''],
};

test('shows inputs and phases of an inverter as tables, the rest below', () => {
  const [section] = build([['electric', electric]], withTables);
  expect(section?.electricEntitys.map(rowsOf)).toEqual([
    ['PV1 540V 2A 1.08kW', 'PV2 530V -- --'],
    ['R 230V -- 50Hz', 'S -- -- --', 'T -- -- --'],
  ]);
  expect(section?.entitys.map(({ title }) => title)).toEqual(['Rest']);
  const [gap] = build([['electric', { DV5: '1', DV99999999: '1' }]], withTables);
  expect(rowsOf(gap?.electricEntitys[0])).toHaveLength(5);
});

test.each([
  { type: 'INVERTER' },
  { type: 'INVERTER', configModule: '{"admc":1001}' },
  { type: 'INVERTER', configModule: '{"admc":' },
  { type: 'BATTERY', configModule: '{"admc":1000}' },
])('lists everything for %j', (options) => {
  const [section] = build([['electric', electric]], options);
  expect(section).toMatchObject({ viewType: 'common', electricEntitys: [] });
  expect(section?.entitys).toHaveLength(8);
});

test('shows battery packs and phase powers of one product', () => {
  const build4 = (inputs: string) =>
    build(
      [
        ['electric', { A_PPT: inputs, DV1: '600', DV2: '', AV1: '230', AP1: ['900', 'W'], A_Fo1: '50' }],
        ['battery', { BV: '52', BC: '3', BV2: '0', BC2: '0.0', BSC: '80' }],
      ],
      pcs,
    );
  const [section, battery] = build4('2');
  expect(section?.electricEntitys.map(rowsOf)).toEqual([
    ['PV1 600 -- --'],
    ['BAT1 52 3 --'],
    ['R 230 -- 900W', 'S -- -- --', 'T -- -- --'],
  ]);
  expect(section?.entitys.map(({ title }) => title)).toEqual(['A_PPT', 'A_Fo1']);
  expect(battery?.entitys.map(({ title }) => title)).toEqual(['BSC']);
  expect(build4('0')[0]?.electricEntitys[0]).toEqual([]);
  const [alone] = build([['electric', { BV: '52', BC: '3' }]], pcs);
  expect(alone?.electricEntitys.map(rowsOf)).toContainEqual(['BAT1 52 3 --']);
});
