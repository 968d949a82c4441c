import { LightAppColor } from '@/core/theme/palettes';
import { convert, UnitType, VarType } from '@/core/values/units';
import { getChartAxes, type NamedSeries } from './axes';
import { getRoundScales, getYIntervalList } from './scales';
import { toChartSeries } from './series';

test.each([
  [0, 0, [5, 4, 3, 2, 1, 0], 2],
  [100, 0, [100, 80, 60, 40, 20, 0], 0],
  [850, 0, [850, 680, 510, 340, 170, 0], 0],
  [12.3, 0, [12.5, 10, 7.5, 5, 2.5, 0], 1],
  [1.234, 0, [1.25, 1, 0.75, 0.5, 0.25, 0], 2],
  [8, -3, [8.1, 5.4, 2.7, 0, -2.7, -5.4], 1],
  [3, -1, [4, 3, 2, 1, 0, -1], 2],
  [5, -5, [7.5, 5, 2.5, 0, -2.5, -5], 1],
  [2.1, -2.1, [3.3, 2.2, 1.1, 0, -1.1, -2.2], 1],
  [50, -0.5, [52, 39, 26, 13, 0, -13], 0],
  [0, -7, [0, -1.4, -2.8, -4.2, -5.6, -7], 1],
  [0, -12, [0, -2.4, -4.8, -7.2, -9.6, -12], 1],
  [0, -2.1, [0, -0.43, -0.86, -1.29, -1.72, -2.15], 2],
])('values up to %p and down to %p', (max, min, list, digits) => {
  expect(getYIntervalList(max, min)).toEqual({ list, digits });
});

test.each([
  ['a day of sun', [[7.1, 0]], [[8, 6, 4, 2, 0]]],
  [
    'power and level',
    [
      [4.4, 0],
      [97, 0],
    ],
    [
      [5, 4, 3, 2, 1, 0],
      [100, 80, 60, 40, 20, 0],
    ],
  ],
  ['small steps', [[0.9, 0]], [[1, 0.75, 0.5, 0.25, 0]]],
  [
    'both ways, beside what is never negative',
    [
      [3, -2],
      [50, 0],
    ],
    [
      [3, 2, 1, 0, -1, -2],
      [60, 40, 20, 0, -20, -40],
    ],
  ],
  ['nothing but zeros', [[0, 0]], [[4, 3, 2, 1, 0]]],
])('round steps for %s', (_, ranges, lists) => {
  const scales = getRoundScales(ranges.map(([max = 0, min = 0]) => ({ max, min })));
  expect(scales.map(({ list }) => list)).toEqual(lists);
});

const series = (unit: NamedSeries['unit'], ...values: number[]): NamedSeries => ({
  key: String(values),
  title: 'Same name',
  color: 'chart_red',
  unit,
  ...toChartSeries(values.map((value, x) => ({ x, y: value, value, timeStamp: x }))),
});
const draw = (...all: NamedSeries[]) => {
  const { datas, leftAxisConfig: left, rightAxisConfig: right } = getChartAxes(all, LightAppColor);
  return {
    left,
    right,
    lines: datas.map(({ axisDependency, datas: points }) => [axisDependency, ...points.map(({ y }) => y)]),
  };
};

test('a single unit is on the left, scaled to the largest value; raw values stay unchanged', () => {
  const { datas, leftAxisConfig, rightAxisConfig } = getChartAxes(
    [series(UnitType.POWER, 850, 12_345), series(UnitType.POWER, 0, 500)],
    LightAppColor,
  );
  expect(leftAxisConfig).toMatchObject({ unit: 'kW', max: 12.5, min: 0, drawLabels: true });
  expect(rightAxisConfig).toBeNull();
  expect(datas[0]).toMatchObject({
    color: '#E60000',
    datas: [{ y: 0.85, value: 850 }, { y: 12.345 }],
  });
});

test('a second unit is on the right, or on the left if the first one has no values', () => {
  const power = series(UnitType.POWER, 200);
  const level = series(UnitType.PERCENT, 40, 97);
  expect(draw(power, level)).toMatchObject({
    left: { unit: 'W' },
    right: { unit: '%', max: 100 },
    lines: [
      ['left', 200],
      ['right', 40, 97],
    ],
  });
  expect(draw(series(UnitType.POWER), level)).toMatchObject({
    left: { unit: '%' },
    right: null,
    lines: [['left', 40, 97]],
  });
});

test('three units share one axis without numbers, which fits all drawn values and 0', () => {
  const { left, right, lines } = draw(
    series(UnitType.POWER, 500, 2000),
    series(UnitType.POWER, 1000),
    series(UnitType.PERCENT, 50, 100),
    series(UnitType.TEMP, -20, 10),
  );
  expect(lines).toEqual([
    ['left', 0.25, 1],
    ['left', 0.5],
    ['left', 0.5, 1],
    ['left', -1, 0.5],
  ]);
  expect(right).toBeNull();
  expect(left).toMatchObject({ unit: '', drawLabels: false });
  expect(left!.max).toBeGreaterThanOrEqual(1.05);
  expect(left!.min).toBeLessThanOrEqual(-1.05);
});

test('series without values have the empty axis', () => {
  expect(draw(series(UnitType.POWER))).toMatchObject({
    left: { intervalList: [5, 4, 3, 2, 1, 0], unit: '' },
    lines: [],
  });
  expect(draw(series(UnitType.ENERGY, 0, 0)).left).toMatchObject({
    intervalList: [5, 4, 3, 2, 1, 0],
    unit: 'Wh',
  });
});

test('an axis can leave space above its values, and use other units', () => {
  const options = { headroom: 1.05, toUnit: (value: number) => convert(value, VarType.ENERGY) };
  const { leftAxisConfig } = getChartAxes([series(UnitType.ENERGY, 990)], LightAppColor, options);
  expect(leftAxisConfig).toMatchObject({ unit: 'MWh', max: 1.05 });
});
