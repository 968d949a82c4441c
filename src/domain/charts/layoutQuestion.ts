import { PeriodType } from '../../config/enums';
import {
  type DateComponent,
  getTodayComponent,
  getZeroClockTimestamp,
  parseDateComponent,
  type ZoneName,
} from '../../core/values/dates';

const QUERY_TYPES: Record<string, string> = { DAY: 'day', MONTH: 'month', YEAR: 'year', TOTAL: 'total' };

interface ChartPeriod {
  periodType: { key: string };
  /** In the house's own calendar. */
  date: DateComponent;
  timezone?: ZoneName;
}

/** What the service is asked with for a panel layout's charts. */
export function generateParametersOfChart({ periodType, date, timezone }: ChartPeriod) {
  const thisYear = getTodayComponent(timezone).year;
  return {
    type: QUERY_TYPES[periodType.key] ?? '',
    ...(periodType.key === PeriodType.Total.key && { startYear: thisYear - 10, endYear: thisYear }),
    year: parseDateComponent(date, 'YYYY'),
    month: parseDateComponent(date, 'MM'),
    day: parseDateComponent(date, 'DD'),
    zeroClock: getZeroClockTimestamp(date.year, date.month, date.day, timezone),
  };
}
