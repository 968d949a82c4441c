import { PeriodType } from '../../config/enums';
import { resetStoreHouse } from '../../domain/house/slice';
import { getPeriodDate } from '../../ui/dates/periodDates';
import type { ReportHouse } from './model';
import {
  reportPageSlice,
  updateStoreChartData,
  updateStoreDates,
  updateStorePeriod,
  updateStoreReportHouse,
} from './slice';

const { reducer } = reportPageSlice;
const house: ReportHouse = { houseId: '1', timezone: 'Europe/Berlin', currency: 'EUR' };
const newestDay = { year: 2026, month: 3, day: 31 };
const load = (isPull = false, next = house, day = newestDay) =>
  updateStoreReportHouse({ house: next, newestDay: day, isPull });
const opened = reducer(undefined, load());
const play = (...actions: Parameters<typeof reducer>[1][]) => {
  const { period, dates, newestDay: newest, loads } = actions.reduce(reducer, opened);
  return [period.key, getPeriodDate(dates, period, newest!), loads];
};
const past = { year: 2026, month: 3, day: 2 };
const goBack = updateStoreDates({ DAY: past });

test('a house opens on the day of its newest data and stays where the user went', () => {
  expect(play()).toEqual(['DAY', newestDay, 1]);
  expect(play(goBack, load())).toEqual(['DAY', past, 2]);
  expect(play(goBack, load(false, { ...house, timezone: 'Asia/Shanghai' }))).toEqual(['DAY', newestDay, 2]);
});

test('the next morning shows the new day, and a pull leaves month and year in place', () => {
  const tomorrow = { year: 2026, month: 4, day: 1 };
  expect(play(load(false, house, tomorrow))).toEqual(['DAY', tomorrow, 2]);
  for (const period of [PeriodType.Month, PeriodType.Year]) {
    expect(play(updateStorePeriod(period), load(true, house, tomorrow))).toEqual([period.key, tomorrow, 2]);
  }
});

test('a period that was chosen while the house was being loaded stays', () => {
  const chosen = reducer(undefined, updateStorePeriod(PeriodType.Year));
  expect(reducer(chosen, load()).period).toBe(PeriodType.Year);
});

test('a pull on a past date leads back to the newest day, a period that holds it stays', () => {
  expect(play(goBack, load(true))).toEqual(['DAY', newestDay, 2]);
  const lastYear = updateStoreDates({ YEAR: { ...past, year: 2025 } });
  expect(play(updateStorePeriod(PeriodType.Year), lastYear, load(true))).toEqual(['DAY', newestDay, 2]);
  const thisMonth = updateStoreDates({ MONTH: past });
  expect(play(updateStorePeriod(PeriodType.Month), thisMonth, load(true))[0]).toBe('MONTH');
  expect(play(updateStorePeriod(PeriodType.Total), load(true))[0]).toBe('TOTAL');
});

test('nothing of a house outlives it, but a new name changes nothing', () => {
  expect(reducer(opened, resetStoreHouse({ houseId: '2', houseName: '' })).house).toBeNull();
  expect(reducer(opened, resetStoreHouse({ houseId: '1', houseName: 'New name' }))).toBe(opened);
});

test('a chart that cannot be loaded again stays, and is known to be old', () => {
  const store = (question: string, answer: object) =>
    updateStoreChartData({ question, answer, periodKey: 'DAY' });
  const drawn = reducer(opened, store('1 DAY', { chartData: {} }));
  const failed = reducer(drawn, store('1 DAY', {}));
  expect([failed.chartData?.question, failed.failedQuestion]).toEqual(['1 DAY', '1 DAY']);
  expect(reducer(failed, store('1 DAY', { chartData: {} })).failedQuestion).toBeNull();
});
