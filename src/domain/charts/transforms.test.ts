import { PeriodType } from '../../config/enums';
import { LightAppColor } from '../../core/theme/palettes';
import { getZeroClockTimestamp } from '../../core/values/dates';
import { UnitType } from '../../core/values/units';
import { transformDeviceChartData, transformDeviceHomeChartData } from './deviceChartTransforms';
import {
  getShowingChartData,
  transformDeviceChartData as transformEnergyChartData,
  transformMicroStorageDayChartData,
  transformMicroStorageIncomeChartData,
} from './energyChartTransforms';
import { getDisplayChartData, transformReportChartData } from './houseChartTransforms';
import { getTimeAxis } from './timeAxis';

const { Day, Week, Month, Year, Total } = PeriodType;
const SYDNEY = 'Australia/Sydney';
const HOUR = 3600;
const midnight = getZeroClockTimestamp(2026, 3, 1, SYDNEY);

describe('a device', () => {
  const samples = [-300, 0, 300, 1200, 2101].map((second) => ({
    collectionTime: midnight + second,
    value: String(second + 400),
  }));

  test('a day begins at midnight and is cut where the device was silent', () => {
    const answer = [{ storageName: 'P', detailList: samples }];
    const line = transformDeviceChartData(answer, 2026, 3, 1, Day, SYDNEY, ['P'])['P'];
    expect(line?.allDataList.map((piece) => piece.map(({ x }) => x))).toEqual([[0, 300, 1200], [2101]]);
    expect(line).toMatchObject({ max: 2501, min: 400 });
    expect(line?.allDataList[0]?.[1]).toEqual({
      x: 300,
      y: 700,
      value: '700',
      timeStamp: '2026/03/01 00:05',
    });
    const moments = samples.map(({ collectionTime, value }) => ({ collectionTime, dataMap: { P: value } }));
    const home = transformDeviceHomeChartData(moments, 2026, 3, 1, Day, SYDNEY, [
      { key: 'P' },
      { key: 'none' },
    ]);
    expect(home).toEqual({ P: line });
  });

  test('a month holds all its days, recorded or not', () => {
    const records = [
      { year: 2024, month: 2, day: '20240203', E: 5 },
      { year: 2024, month: 3, day: '20240303', E: 9 },
    ];
    const { E } = transformDeviceChartData({ records }, 2024, 2, 1, Month, SYDNEY, ['E']);
    expect(E?.allDataList[0]).toHaveLength(29);
    expect(E?.allDataList[0]?.slice(1, 3)).toEqual([
      { x: 2, y: 0, value: null, timeStamp: '2024/02/02' },
      { x: 3, y: 5, value: 5, timeStamp: '2024/02/03' },
    ]);
    expect(E).toMatchObject({ max: 5, min: 5 });
  });

  test.each([null, 'text', { records: 'none' }])('an answer without data (%p) gives none', (answer) => {
    expect(transformDeviceChartData(answer, 2026, 3, 1, Total, SYDNEY, ['E'])).toEqual({});
    expect(transformDeviceHomeChartData(answer, 2026, 3, 1, Day, SYDNEY, [{ key: 'P' }])).toEqual({});
  });
});

describe('storage, meters and sockets', () => {
  test('a week runs over the end of a month, with 0 in its range', () => {
    const records = [{ year: 2026, month: 2, day: '20260201', buy: '-4' }];
    const { buy } = transformEnergyChartData({ records }, 2026, 1, 30, Week, SYDNEY, ['buy']);
    expect(buy).toMatchObject({ max: 0, min: -4 });
    expect(buy?.datas.map(({ value }) => value)).toEqual([null, null, '-4', null, null, null, null]);
    expect(buy?.datas[2]?.timeStamp).toBe('2026/02/01');
  });

  test('a period without records, and a total, have no series', () => {
    const records = [{ year: 2025, month: 2, day: '20250201', buy: 4 }];
    expect(transformEnergyChartData({ records }, 2026, 1, 1, Year, SYDNEY, ['buy'])).toEqual({});
    expect(transformEnergyChartData({ records }, 2026, 1, 1, Total, SYDNEY, ['buy'])).toEqual({});
  });

  test('income comes with its currency', () => {
    const answer = { data: [{ year: 2026, month: 2, unit: 'EUR', income: 3 }] };
    const { chartData, unit } = transformMicroStorageIncomeChartData(answer, 2026, 1, 1, Year, ['income']);
    expect([unit, chartData['income']?.max]).toEqual(['EUR', 3]);
    expect(transformMicroStorageIncomeChartData(answer, 2026, 1, 1, Day, ['income'])).toEqual({
      chartData: {},
      unit: '',
    });
  });

  test('each half hour shows its first level and whether the battery was charging', () => {
    const at = (second: number, value: string) => ({ collectionTime: midnight + second, value });
    const answer = [
      { storageName: '6002', detailList: [at(-60, '9'), at(60, '50'), at(900, '51'), at(3700, '60')] },
      { storageName: '6001', detailList: [at(60, '1001'), at(3700, '1002')] },
    ];
    const points = transformMicroStorageDayChartData(answer, 2026, 3, 1, Day, SYDNEY);
    expect(points).toHaveLength(48);
    expect(points.slice(0, 3)).toEqual([
      { x: 0, y: 50, value: '50', timeStamp: midnight + 60, colorFlag: 1 },
      { x: 1, y: 0, value: null, timeStamp: midnight + 1800, colorFlag: 0 },
      { x: 2, y: 60, value: '60', timeStamp: midnight + 3700, colorFlag: -1 },
    ]);
    expect(transformMicroStorageDayChartData(null, 2026, 3, 1, Day, SYDNEY)).toEqual([]);
  });

  test('only what the legend shows is drawn', () => {
    const item = { title: 'Bought', color: 'chart_red', unit: { type: UnitType.ENERGY } } as const;
    const series = { datas: [{ x: 1, y: 1500, value: 1500, timeStamp: '' }], max: 1500, min: 0 };
    const chart = getShowingChartData({
      allData: { a: series, b: series },
      parameterList: [
        { ...item, key: 'a', isHide: true },
        { ...item, key: 'b' },
      ],
      period: Month,
      appColor: LightAppColor,
    });
    expect(chart).toMatchObject({
      key: '2_2',
      leftAxisConfig: { unit: 'MWh' },
      dataSets: { datas: [{ key: 'b' }] },
    });
    expect(getShowingChartData({ parameterList: [], period: Day, appColor: LightAppColor })).toBeNull();
  });
});

describe('a house', () => {
  const parameters = [{ key: 'usePower' }, { key: 'useValue' }];
  const read = (answer: unknown, period: PeriodType, year: number, month: number, day: number) =>
    transformReportChartData(answer, parameters, year, month, day, SYDNEY, period.key);
  const hoursOf = (year: number, month: number, day: number, hours: number) => {
    const start = getZeroClockTimestamp(year, month, day, SYDNEY);
    return Array.from({ length: hours }, (_, hour) => ({ dateTime: start + hour * HOUR, usePower: hour }));
  };

  test.each([
    ['clocks go back', 2026, 4, 5, 25],
    ['clocks go forward', 2026, 10, 4, 23],
    ['a year ends', 2026, 12, 31, 24],
  ])('when %s each moment keeps its place and its values', (_, year, month, day, hours) => {
    const stationStatisticPowerList = [{ dateTime: 1, usePower: 99 }, ...hoursOf(year, month, day, hours)];
    const { chartData, xValueData } = read({ stationStatisticPowerList }, Day, year, month, day);
    const line = chartData!['usePower']!;
    expect(line.dataList.map(({ x }) => x / HOUR)).toEqual(
      Array.from({ length: hours }, (_each, hour) => hour),
    );
    expect(line.dataList.map(({ timeStamp }) => xValueData![timeStamp]?.['usePower'])).toEqual(
      line.dataList.map(({ value }) => value),
    );
    expect(line).toMatchObject({ max: hours - 1, min: 0 });
    expect(getTimeAxis(Day, { year, month, day }, SYDNEY).max).toBe(hours * HOUR);
  });

  test('the sums of a period are those of the answer, else of its bars', () => {
    const records = [
      { year: 2026, month: 3, day: 1, useValue: 2 },
      { year: 2026, month: 3, day: 31, useValue: 3 },
    ];
    const answer = read({ records, generationValue: 1200 }, Month, 2026, 3, 1);
    expect(answer.statisticsData).toMatchObject({
      isNoSolarValue: false,
      SOLAR_VALUE: { title: 'Monthly production', value: { value: '1.2', unit: 'MWh' } },
      CONSUMPTION_VALUE: { title: 'Monthly consumption', value: { value: '5', unit: 'kWh' } },
    });
    expect(Object.keys(answer.xValueData!)).toHaveLength(31);
    expect(answer.xValueData!['03/31']).toMatchObject({ x: 31, useValue: 3 });
  });

  test('a total has one bar for each recorded year', () => {
    const records = [
      { year: 2026, useValue: 5 },
      { year: 2024, useValue: 3 },
    ];
    const { chartData, statisticsData } = read({ records }, Total, 2026, 1, 1);
    expect(chartData!['useValue']!.dataList.map(({ x, value }) => [x, value])).toEqual([
      [2024, 3],
      [2026, 5],
    ]);
    expect(statisticsData?.isNoSolarValue).toBe(true);
    expect(read({}, Total, 2026, 1, 1)).toEqual({});
  });

  test('selected series are drawn unless hidden, cut where nothing was reported', () => {
    const stationStatisticPowerList = hoursOf(2026, 3, 1, 3);
    const { chartData } = read({ stationStatisticPowerList }, Day, 2026, 3, 1);
    const use = {
      key: 'usePower',
      title: 'param_consumption_power',
      unit: UnitType.POWER,
      color: 'chart_red',
    } as const;
    const draw = (flags: object) =>
      getDisplayChartData(chartData, [{ ...use, ...flags }], Day, LightAppColor).dataSets.datas;
    expect(draw({ isSelected: true }).map(({ datas }) => datas.length)).toEqual([1, 1, 1]);
    expect(draw({ isSelected: true, isHidden: true })).toEqual([]);
    expect(draw({})).toEqual([]);
  });
});
