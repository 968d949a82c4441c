import { PeriodType } from '../../config/enums';
import {
  getDateComponent,
  getTodayComponent,
  getZeroClockTimestamp,
  parseDateComponent,
  type TimeValue,
  type ZoneName,
} from '../../core/values/dates';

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
