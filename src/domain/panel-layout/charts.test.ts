import { PeriodType } from '@/config/enums';
import { failure } from '@/store/effects';
import * as api from './api';
import { assembleDataForPower, getLayoutGenerationData, getLayoutPowerDayData } from './charts';

jest.mock('./api');

test('a day has only its own points in their order, however far away the others are', () => {
  const [zeroClock, nextZeroClock] = [1_782_079_200, 1_782_165_600];
  const times = [-1, zeroClock - 60, nextZeroClock, zeroClock + 3600, nextZeroClock + 60, 1e21];
  const points = times.map((dateTime, seq) => ({ dateTime, generationPower: 500, seq }));
  const powers = [{ seq: '2', powerMap: { 100: 250 } }];
  const day = assembleDataForPower(points, powers, { zeroClock, nextZeroClock });
  expect(day.chartData['generationPower']?.datas.map(({ x }) => x)).toEqual([3600, 86_400]);
  expect(day.sequenceDataList).toEqual([
    { seqId: 3, powerMap: {} },
    { seqId: 2, powerMap: { 100: 250 } },
  ]);
});

test('fails without the values of the devices, because all of them would look broken', async () => {
  const asked = { plantId: 1, date: { year: 2026, month: 6, day: 22 } };
  const answer = <Data>(data: Data) => ({ isSuccess: true, status: true, data }) as const;
  const failed = { isSuccess: false, status: false, data: null } as const;
  const records = [{ year: 2026, month: 6, day: 1, generationValue: 3 }];
  jest.mocked(api.getPlantChartDataForPower).mockResolvedValue(answer([]));
  jest.mocked(api.getPlantSystemLayoutDailyData).mockResolvedValue(failed);
  jest.mocked(api.getPlantChartDataForGenValue).mockResolvedValue(answer({ records }));
  jest.mocked(api.getDeviceGenerationOfSystemLayout).mockResolvedValue(failed);
  expect(await getLayoutPowerDayData(asked)).toEqual(failure());
  expect(await getLayoutGenerationData({ ...asked, periodType: PeriodType.Month })).toEqual(failure());
});
