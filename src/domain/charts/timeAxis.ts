import { PeriodType } from '../../config/enums';
import { getDisplayDateFormatter } from '../../core/settings';
import {
  addDays,
  type DateComponent,
  getDateComponent,
  getTodayComponent,
  getZeroClockTimestamp,
  parseDateComponent,
  type TimeValue,
  type ZoneName,
} from '../../core/values/dates';
import type { XAxis } from '../../ui/charts';

/** Seven days, the given one first, as month and day in the user's order. */
export const getDateTextOfWeek = (date: DateComponent): string[] =>
  Array.from({ length: 7 }, (_, days) =>
    parseDateComponent(addDays(date, days), getDisplayDateFormatter().MM_DD),
  );

const MONTH: XAxis = { min: 1, max: 31, labelCount: 15 };
const YEAR: XAxis = { min: 1, max: 12, labelCount: 12 };

/** A day's axis is as long as that day was in its zone; of a week the first day is given. */
export function getTimeAxis(
  period: { key: string },
  date?: DateComponent | null,
  timezone?: ZoneName,
): XAxis {
  switch (period.key) {
    case PeriodType.Day.key: {
      if (!date) return {};
      const begin = (day: DateComponent) => getZeroClockTimestamp(day.year, day.month, day.day, timezone);
      const zeroClock = begin(date);
      return { min: 0, max: begin(addDays(date, 1)) - zeroClock, zeroClock, timezone };
    }
    case PeriodType.Week.key:
      return { min: 0, max: 6, labelCount: 7, intervalList: date ? getDateTextOfWeek(date) : [] };
    case PeriodType.Month.key:
      return MONTH;
    case PeriodType.Year.key:
      return YEAR;
    default:
      return {};
  }
}

const QUERY_TYPES: Record<string, string> = { DAY: 'day', MONTH: 'month', YEAR: 'year', TOTAL: 'total' };

interface ChartPeriod {
  periodType: { key: string };
  date?: TimeValue | null;
  timezone?: ZoneName;
}

/** What the service is asked with for a panel layout's charts. */
export function generateParametersOfChart({ periodType, date, timezone }: ChartPeriod) {
  const thisYear = getTodayComponent(timezone).year;
  const day = date ? getDateComponent(date, timezone) : null;
  return {
    type: QUERY_TYPES[periodType.key],
    ...(periodType.key === PeriodType.Total.key && { startYear: thisYear - 10, endYear: thisYear }),
    ...(day && {
      year: parseDateComponent(day, 'YYYY'),
      month: parseDateComponent(day, 'MM'),
      day: parseDateComponent(day, 'DD'),
      zeroClock: getZeroClockTimestamp(day.year, day.month, day.day, timezone),
    }),
  };
}
