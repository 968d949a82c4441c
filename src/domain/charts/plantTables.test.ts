import { PeriodType } from '@/config/enums';
import { listPlantDayParameterType, listPlantMonthParameterType } from './plantParameters.unused';
import { buildPlantChartStatisticsDataList } from './plantStatistics.unused';

// biome-ignore format: a table is read by its rows
test('offers the values that are measured in this kind of house', () => {
  const month = listPlantMonthParameterType('EXCESS').map(({ key }) => key);
  expect(month.slice(0, 6)).toEqual([
    'generationValue', 'weatherPicName', 'fullPowerHours', 'useValue', 'gridValue', 'buyValue',
  ]);
  expect(month).toHaveLength(11);
  const day = listPlantDayParameterType('BATTERY_BACKUP', true);
  expect(day).toHaveLength(12);
  expect(day.filter(({ isSelected }) => isSelected).map(({ key }) => key)).toEqual(['generationPower']);
  expect(listPlantDayParameterType('OFF_GRID')).toEqual([]);
});

test.each([
  ['20260622', 3],
  ['20260621', 6],
])('gives the ratios of %s only once the day is over', (acceptDay, count) => {
  const maxDate = new Date('2026-06-22T20:00:00Z');
  const asked = {
    statisticData: { acceptDay },
    periodType: PeriodType.Day,
    maxDate,
    timezone: 'Europe/Berlin',
  };
  expect(buildPlantChartStatisticsDataList(asked)).toHaveLength(count);
});
