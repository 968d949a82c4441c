import { PeriodType } from '@/config/enums';
import { findCrash } from '@/core/testing/mutate';
import { LightAppColor } from '@/core/theme/palettes';
import { UnitType } from '@/core/values/units';
import { getDisplayChartData } from '@/ui/charts/data/displayData';
import { type Cloud, startCloud } from '../../../demo-cloud/testClient';
import * as device from './deviceChartTransforms';
import { transformReportChartData } from './houseChartTransforms';
import {
  HouseBarChartParameterType,
  HouseDayChartParameterType,
  type HouseParameter,
} from './houseParameters';
import { HousePowerAnalysisType, transformHousePowerAnalysisData } from './powerAnalysis';

/** Real answers of the demo cloud about a summer morning, read for the charts. */

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloud();
  await cloud.call('POST', '/_demo/clock', { now: Date.UTC(2026, 5, 21, 10) });
  await cloud.signIn('demo');
});
afterAll(() => cloud.close());

const ZONE = 'Europe/Berlin';
const DATE = [2026, 6, 20] as const;
const { Day, Week, Month } = PeriodType;
const MORNING = [100, 130] as const;

const drawHouse = (period: typeof Day | typeof Month, parameters: Record<string, HouseParameter>) => {
  const list = Object.values(parameters).map((parameter) => ({ unit: UnitType.ENERGY, ...parameter }));
  return (answer: unknown) => {
    const { chartData } = transformReportChartData(answer, list, ...DATE, ZONE, period.key);
    return getDisplayChartData({ series: chartData, parameters: list, period, appColor: LightAppColor });
  };
};
const drawDevice = (period: PeriodType, key: string) => (answer: unknown) => {
  const series = device.transformDeviceChartData(answer, ...DATE, period, ZONE, [key]);
  const parameters = [{ key, title: '', color: 'chart_red', unit: UnitType.ENERGY } as const];
  return getDisplayChartData({ series, parameters, period, appColor: LightAppColor });
};

test('every chart can read anything that the service could send', async () => {
  const get = async (path: string) => (await cloud.call('GET', path)).body;
  const house = '/maintain-s/history/power';
  const day = await get(`${house}/1001/stats/day?year=2026&month=06&day=20`);
  const month = await get('/device-s/device/300101/stats/month?year=2026&month=6&lan=en');
  const query = 'lan=en&day=2026-06-20&showParams';
  const unit: { detailList: object[] }[] = await get(
    `/device-s/device/300101/stats/day?${query}=1500,6001,6002`,
  );
  const unitDay = unit.map((series) => ({ ...series, detailList: series.detailList.slice(...MORNING) }));
  const income = { type: 'MONTH', deviceId: 300101, powerStationId: 1003, queryTime: '2026/06' };
  const answers: [string, (answer: unknown) => unknown, unknown][] = [
    [
      'house, day',
      drawHouse(Day, HouseDayChartParameterType),
      { ...day, stationStatisticPowerList: day.stationStatisticPowerList.slice(...MORNING) },
    ],
    [
      'house, month',
      drawHouse(Month, HouseBarChartParameterType),
      await get(`${house}/1001/stats/month?year=2026&month=06`),
    ],
    [
      'power analysis',
      (answer) =>
        Object.values(HousePowerAnalysisType).map((type) =>
          transformHousePowerAnalysisData(answer, type, Month.key),
        ),
      await get(`${house}/analysis/1001/month?year=2026&month=06`),
    ],
    [
      'device home',
      (answer) => device.transformDeviceHomeChartData(answer, ...DATE, Day, ZONE, [{ key: 'APo_t1' }]),
      (await get(`/device-s/device/100101/history-data?${query}=APo_t1`)).slice(...MORNING),
    ],
    ['device, day', drawDevice(Day, '1500'), unitDay],
    ['device, week', drawDevice(Week, 'generation'), month],
    ['device, month', drawDevice(Month, 'generation'), month],
    ['battery', (answer) => device.transformMicroStorageDayChartData(answer, ...DATE, Day, ZONE), unitDay],
    [
      'income',
      (answer) => device.transformMicroStorageIncomeChartData(answer, ...DATE, Month, ['income']),
      (await cloud.call('POST', '/finance-jj-s/api/analysis/device', income)).body,
    ],
  ];
  for (const [name, read, answer] of answers) {
    expect(answer).toBeTruthy();
    expect([name, findCrash(read, answer)]).toEqual([name, null]);
  }
});
