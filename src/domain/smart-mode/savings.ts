import type { PeriodType } from '@/config/enums';
import { addDays, type DateComponent, getDaysInOneMonth, parseDateComponent } from '@/core/values/dates';

const toDay = (date: DateComponent) => parseDateComponent(date, 'YYYYMMDD');

/** Returns the first and last day of a period, or for a year the first and last month. */
const ENDS: Partial<Record<PeriodType['key'], (date: DateComponent) => [first: string, last: string]>> = {
  WEEK: (date) => [toDay(date), toDay(addDays(date, 6))],
  MONTH: ({ year, month }) => [
    toDay({ year, month, day: 1 }),
    toDay({ year, month, day: getDaysInOneMonth(year, month) }),
  ],
  YEAR: ({ year }) => [`${year}01`, `${year}12`],
};

/** Returns null for periods without savings. */
export function getSavingsDates(date: DateComponent, { key }: PeriodType) {
  const [startDate, endDate] = ENDS[key]?.(date) ?? [];
  return startDate && endDate ? { startDate, endDate } : null;
}
