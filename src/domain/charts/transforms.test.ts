import { PeriodType } from '@/config/enums';
import { getZeroClockTimestamp } from '@/core/values/dates';
import { hasValues } from '@/ui/charts/data/series';
import { getTimeAxis } from '@/ui/charts/data/timeAxis';
import type { PeriodKey } from './api';
import {
  transformDeviceChartData,
  transformDeviceHomeChartData,
  transformMicroStorageDayChartData,
  transformMicroStorageIncomeChartData,
} from './deviceChartTransforms';
import { transformReportChartData } from './houseChartTransforms';

const { Day, Week, Month, Year, Total } = PeriodType;
const SYDNEY = 'Australia/Sydney';
const HOUR = 3600;
const midnight = getZeroClockTimestamp(2026, 3, 1, SYDNEY);

describe('a device', () => {
  test('a day begins at midnight and leaves out missing values', () => {
    const samples = [-300, 0, 300, 1200].map((second) => ({
      collectionTime: midnight + second,
      value: second === 300 ? '' : String(second + 400),
    }));
    const answer = [{ storageName: 'P', detailList: samples }];
    const { P } = transformDeviceChartData(answer, 2026, 3, 1, Day, SYDNEY, ['P']);
    expect(P).toEqual({
      datas: [
        { x: 0, y: 400, value: '400', timeStamp: midnight },
        { x: 1200, y: 1600, value: '1600', timeStamp: midnight + 1200 },
      ],
      max: 1600,
      min: 400,
    });
    const moments = samples.map(({ collectionTime, value }) => ({ collectionTime, dataMap: { P: value } }));
    const keys = [{ key: 'P' }, { key: 'none' }];
    expect(transformDeviceHomeChartData(moments, 2026, 3, 1, Day, SYDNEY, keys)).toEqual({ P });
  });

  test('a month holds all its days, recorded or not', () => {
    const records = [
      { year: 2024, month: 2, day: '20240203', E: 5 },
      { year: 2024, month: 3, day: '20240303', E: 9 },
    ];
    const { E } = transformDeviceChartData({ records }, 2024, 2, 1, Month, SYDNEY, ['E']);
    expect(E?.datas).toHaveLength(29);
    expect(E?.datas.slice(1, 3)).toEqual([
      { x: 2, y: 0, value: null, timeStamp: '2024/02/02' },
      { x: 3, y: 5, value: 5, timeStamp: '2024/02/03' },
    ]);
    expect(E).toMatchObject({ max: 5, min: 5 });
  });

  test('a week can continue in the next month', () => {
    const records = [{ year: 2026, month: 2, day: '20260201', buy: '-4' }];
    const { buy } = transformDeviceChartData({ records }, 2026, 1, 30, Week, SYDNEY, ['buy']);
    expect(buy?.datas.map(({ value }) => value)).toEqual([null, null, '-4', null, null, null, null]);
    expect(buy?.datas[2]?.timeStamp).toBe('2026/02/01');
  });

  test.each([null, 'text', { records: 'none' }])(
    'an answer without data (%p) gives an empty chart',
    (answer) => {
      expect(transformDeviceChartData(answer, 2026, 3, 1, Total, SYDNEY, ['E'])).toEqual({});
      expect(transformDeviceHomeChartData(answer, 2026, 3, 1, Day, SYDNEY, [{ key: 'P' }])).toEqual({});
    },
  );

  test('income has its currency', () => {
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

  test.each([
    ['back', 4, 5, '2026-04-05T02:00Z'],
    ['forward', 10, 4, '2026-10-04T01:00Z'],
  ])('on a day on which the clocks go %s, the level of noon stands at noon', (_, month, day, noon) => {
    const time = Date.parse(noon) / 1000;
    const nextDay = getZeroClockTimestamp(2026, month, day + 1, SYDNEY);
    const detailList = [time, nextDay].map((collectionTime) => ({ collectionTime, value: '50' }));
    const answer = [{ storageName: '6002', detailList }];
    const points = transformMicroStorageDayChartData(answer, 2026, month, day, Day, SYDNEY);
    expect(points.flatMap(({ x, value }) => (value ? x : []))).toEqual([24]);
  });
});

describe('a house', () => {
  const parameters = [{ key: 'usePower' }, { key: 'useValue' }];
  const read = (answer: unknown, period: { key: PeriodKey }, year: number, month: number, day: number) =>
    transformReportChartData(answer, parameters, year, month, day, SYDNEY, period.key);
  const hoursOf = (year: number, month: number, day: number, hours: number) => {
    const start = getZeroClockTimestamp(year, month, day, SYDNEY);
    return Array.from({ length: hours }, (_, hour) => ({ dateTime: start + hour * HOUR, usePower: hour }));
  };

  test.each([
    ['clocks go back', 2026, 4, 5, 25],
    ['clocks go forward', 2026, 10, 4, 23],
    ['a year ends', 2026, 12, 31, 24],
  ])('when %s each moment keeps its place', (_, year, month, day, hours) => {
    const ofOtherDays = [{ dateTime: 1, usePower: 99 }, hoursOf(year, month, day, hours + 2).at(-1)];
    const stationStatisticPowerList = [...ofOtherDays, ...hoursOf(year, month, day, hours)];
    const line = read({ stationStatisticPowerList }, Day, year, month, day).chartData!['usePower']!;
    const all = Array.from({ length: hours }, (_each, hour) => hour);
    expect(line.datas.map(({ x }) => x / HOUR)).toEqual(all);
    expect(line.datas.map(({ value }) => value)).toEqual(all);
    expect(line).toMatchObject({ max: hours - 1, min: 0 });
    expect(getTimeAxis(Day, { year, month, day }, SYDNEY).max).toBe(hours * HOUR);
  });

  test('uses the sums of the answer, or else adds up its bars', () => {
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
    const { datas } = answer.chartData!['useValue']!;
    expect(datas).toHaveLength(31);
    expect(datas.at(-1)).toMatchObject({ x: 31, value: 3, timeStamp: '03/31' });
  });

  test('a total has one bar for each recorded year', () => {
    const records = [
      { year: 2026, useValue: 5 },
      { year: 2024, useValue: 3 },
      { year: 0, useValue: 1 },
      { year: 1e21, useValue: 1 },
    ];
    const { chartData, statisticsData } = read({ records }, Total, 2026, 1, 1);
    expect(chartData!['useValue']!.datas.map(({ x, value }) => [x, value])).toEqual([
      [2024, 3],
      [2026, 5],
    ]);
    expect(statisticsData?.isNoSolarValue).toBe(true);
  });

  test.each([
    ['a day', Day, { stationStatisticPowerList: null }],
    ['a month', Month, { records: null }],
    ['the total', Total, ''],
  ])('%s without data gives an empty chart, not a failed one', (_, period, answer) => {
    const { chartData } = read(answer, period, 2026, 3, 1);
    expect(Object.values(chartData ?? {}).map(hasValues)).toEqual([false, false]);
    expect(read('upstream connect error', period, 2026, 3, 1)).toEqual({});
  });
});
