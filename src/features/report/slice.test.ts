import { PeriodType } from '../../config/enums';
import { resetStoreHouse } from '../../domain/house/slice';
import type { ReportHouse } from './model';
import {
  reportPageSlice,
  updateStoreChartData,
  updateStoreDate,
  updateStorePeriod,
  updateStoreReportHouse,
} from './slice';

const { reducer } = reportPageSlice;
const house: ReportHouse = { houseId: '1', timezone: 'Europe/Berlin', currency: 'EUR' };
const newestDate = { year: 2026, month: 3, day: 31 };
const load = (isPull = false, next = house) => updateStoreReportHouse({ house: next, newestDate, isPull });
const opened = reducer(undefined, load());
const play = (...actions: Parameters<typeof reducer>[1][]) => {
  const { period, dates, loads } = actions.reduce(reducer, opened);
  return [period.key, dates?.[period.key as 'DAY'], loads];
};
const past = updateStoreDate({ periodKey: 'DAY', date: { year: 2026, month: 3, day: 2 } });

test('a house opens on the day of its newest data and stays where the user went', () => {
  expect(play()).toEqual(['DAY', newestDate, 1]);
  expect(play(past, load())).toEqual(['DAY', { year: 2026, month: 3, day: 2 }, 2]);
  expect(play(past, load(false, { ...house, timezone: 'Asia/Shanghai' }))).toEqual(['DAY', newestDate, 2]);
});

test('a period that was chosen while the house was being loaded stays', () => {
  const chosen = reducer(undefined, updateStorePeriod(PeriodType.Year));
  expect(reducer(chosen, load()).period).toBe(PeriodType.Year);
});

test('a pull on a past date leads back to the newest day, a period that holds it stays', () => {
  expect(play(past, load(true))).toEqual(['DAY', newestDate, 2]);
  const lastYear = updateStoreDate({ periodKey: 'YEAR', date: { year: 2025 } });
  expect(play(updateStorePeriod(PeriodType.Year), lastYear, load(true))).toEqual(['DAY', newestDate, 2]);
  const thisMonth = updateStoreDate({ periodKey: 'MONTH', date: { year: 2026, month: 3 } });
  expect(play(updateStorePeriod(PeriodType.Month), thisMonth, load(true))[0]).toBe('MONTH');
  expect(play(updateStorePeriod(PeriodType.Total), load(true))[0]).toBe('TOTAL');
});

test('nothing of a house outlives it, but a new name changes nothing', () => {
  expect(reducer(opened, resetStoreHouse({ houseId: '2', houseName: '' })).house).toBeNull();
  expect(reducer(opened, resetStoreHouse({ houseId: '1', houseName: 'New name' }))).toBe(opened);
});

test('a chart that fails to load again stays as it was', () => {
  const chart = { question: '1 DAY', chartData: {} };
  const drawn = reducer(opened, updateStoreChartData({ chart, periodKey: 'DAY' }));
  const failed = (question: string) =>
    reducer(drawn, updateStoreChartData({ chart: { question, isFailed: true }, periodKey: 'DAY' })).chartData;
  expect(failed('1 DAY')).toEqual(chart);
  expect(failed('1 MONTH')?.isFailed).toBe(true);
});
