import { PeriodType } from '@/config/enums';
import {
  type DateComponent,
  getTodayComponent,
  parseDateComponent,
  type ZoneName,
} from '@/core/values/dates';

const QUERY_TYPES: Record<string, string> = { DAY: 'day', MONTH: 'month', YEAR: 'year', TOTAL: 'total' };

interface ChartPeriod {
  periodType: { key: string };
  /** In the time zone of the house. */
  date: DateComponent;
  timezone?: ZoneName;
}

/** Builds the query for a chart of the panel layout. */
export function generateParametersOfChart({ periodType, date, timezone }: ChartPeriod) {
  const thisYear = getTodayComponent(timezone).year;
  return {
    type: QUERY_TYPES[periodType.key] ?? '',
    ...(periodType.key === PeriodType.Total.key && { startYear: thisYear - 10, endYear: thisYear }),
    year: parseDateComponent(date, 'YYYY'),
    month: parseDateComponent(date, 'MM'),
    day: parseDateComponent(date, 'DD'),
  };
}
