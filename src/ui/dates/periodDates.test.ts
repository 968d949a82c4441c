import { PeriodType } from '@/config/enums';
import { type ChosenDates, choosePeriodDate, getPeriodDate } from './periodDates';

const { Day, Week, Month, Year } = PeriodType;
const day = (month: number, date: number) => ({ year: 2026, month, day: date });
const today = day(3, 31);
const choose = (
  period: PeriodType,
  date: ReturnType<typeof day>,
  newestDay = today,
  chosen: ChosenDates = {},
) => choosePeriodDate(chosen, period, date, { newestDay, today });

test('a period that people have not changed moves on with the newest day', () => {
  expect([Day, Week, Month, Year].map((period) => getPeriodDate({}, period, day(4, 1)))).toEqual([
    day(4, 1),
    day(3, 26),
    day(4, 1),
    day(4, 1),
  ]);
});

test.each([
  ['a past day stays', Day, day(3, 2), { DAY: day(3, 2) }],
  ['today is the newest day', Day, today, {}],
  ['tomorrow is left alone', Day, day(4, 1), {}],
  ['any day of this month is the newest month', Month, day(3, 1), {}],
  ['the next month is left alone', Month, day(4, 1), {}],
  ['a week that ends tomorrow moves back', Week, day(3, 26), {}],
  ['a past week stays', Week, day(3, 18), { WEEK: day(3, 18) }],
])('%s', (_, period, date, chosen) => {
  expect(choose(period, date)).toEqual(chosen);
});

test('a house that has been silent since can still be shown today, and each period has its own date', () => {
  expect(choose(Day, today, day(3, 20), { MONTH: day(1, 1) })).toEqual({ DAY: today, MONTH: day(1, 1) });
  expect(choose(Day, day(3, 20), day(3, 20), { DAY: today })).toEqual({});
});
