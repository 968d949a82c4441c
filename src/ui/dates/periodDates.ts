import { PeriodType } from '../../config/enums';
import { addDays, compareYearMonthDay, type DateComponent } from '../../core/values/dates';

/** A month has no day, a year neither month nor day; a total has its first and last year. */
export interface PeriodDate {
  year?: number;
  month?: number | null;
  day?: number | null;
  startYear?: number;
  endYear?: number;
}

/** Where the user went in each period. One that is missing shows the newest day, also when that is another one. */
export type ChosenDates = Partial<Record<PeriodType['key'], DateComponent>>;

/** A week is named by its first day. */
const getNewest = (period: PeriodType, newestDay: DateComponent): DateComponent =>
  period.key === PeriodType.Week.key ? addDays(newestDay, -6) : newestDay;

/** Two dates in one month or year count as equal where that is the period. */
export function comparePeriods(period: PeriodType, a: DateComponent, b: DateComponent): -1 | 0 | 1 {
  if (period.key === PeriodType.Total.key) return 0;
  if (period.key === PeriodType.Year.key) return compareYearMonthDay({ year: a.year }, b);
  if (period.key === PeriodType.Month.key) return compareYearMonthDay({ year: a.year, month: a.month }, b);
  return compareYearMonthDay(a, b);
}

export const getPeriodDate = (
  chosen: ChosenDates,
  period: PeriodType,
  newestDay: DateComponent,
): DateComponent => chosen[period.key] ?? getNewest(period, newestDay);

interface Limits {
  newestDay: DateComponent;
  today: DateComponent;
}

/** Goes to a date. What lies in the future is left alone, save that a week moves back to the one that ends today. */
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
  const isNewest = comparePeriods(period, date, getNewest(period, newestDay)) === 0;
  return isNewest ? others : { ...others, [period.key]: date };
}
