import { PeriodType } from '@/config/enums';
import { addDays, compareYearMonthDay, type DateComponent } from '@/core/values/dates';

/** Date of a period. Months have no day, years neither month nor day, totals have a first and last year. */
export interface PeriodDate {
  year?: number;
  month?: number | null;
  day?: number | null;
  startYear?: number;
  endYear?: number;
}

/** Dates that the user has chosen, by period. Periods without one show the newest day, and move on with it. */
export type ChosenDates = Partial<Record<PeriodType['key'], DateComponent>>;

/** Weeks are identified by their first day. */
const getNewest = (period: PeriodType, newestDay: DateComponent): DateComponent =>
  period.key === PeriodType.Week.key ? addDays(newestDay, -6) : newestDay;

/** Compares two dates as periods: days of the same month are equal if the period is a month. */
export function comparePeriods(period: PeriodType, a: DateComponent, b: DateComponent): -1 | 0 | 1 {
  if (period.key === PeriodType.Total.key) return 0;
  if (period.key === PeriodType.Year.key) return compareYearMonthDay({ year: a.year }, b);
  if (period.key === PeriodType.Month.key) return compareYearMonthDay({ year: a.year, month: a.month }, b);
  return compareYearMonthDay(a, b);
}

/** Whether a date is the one that a period shows by itself. */
export const isNewest = (period: PeriodType, date: DateComponent, newestDay: DateComponent): boolean =>
  comparePeriods(period, date, getNewest(period, newestDay)) === 0;

export const getPeriodDate = (
  chosen: ChosenDates,
  period: PeriodType,
  newestDay: DateComponent,
): DateComponent => chosen[period.key] ?? getNewest(period, newestDay);

interface Limits {
  newestDay: DateComponent;
  today: DateComponent;
}

/** Chooses a date. Future dates are ignored, except that a week moves back to the one that ends today. */
export function choosePeriodDate(
  chosen: ChosenDates,
  period: PeriodType,
  { year = 0, month, day }: PeriodDate,
  { newestDay, today }: Limits,
): ChosenDates {
  let date: DateComponent = { year, month: month ?? 1, day: day ?? 1 };
  const latest = getNewest(period, today);
  if (comparePeriods(period, date, latest) > 0) {
    if (period.key !== PeriodType.Week.key) return chosen;
    date = latest;
  }
  const { [period.key]: _, ...others } = chosen;
  return isNewest(period, date, newestDay) ? others : { ...others, [period.key]: date };
}
