import { useCallback, useMemo, useState } from 'react';
import { PeriodType } from '@/config/enums';
import { useToday } from '@/core/useToday';
import { checkDateMoreEnable, type DateComponent, type ZoneName } from '@/core/values/dates';
import { type ChosenDates, choosePeriodDate, getPeriodDate, type PeriodDate } from './periodDates';

const { Day, Week, Month, Year } = PeriodType;
const PERIODS: readonly PeriodType[] = [Day, Week, Month, Year];

interface DateBarOptions {
  /** Time zone of the house. Until it is known, there is no date. */
  timezone?: ZoneName;
  periodList?: readonly PeriodType[];
  initialPeriod?: PeriodType;
  /** Newest day to show, if not today: the day of a device's last report. */
  newestDay?: DateComponent | null;
}

interface Choice {
  timezone?: ZoneName;
  period: PeriodType;
  dates: ChosenDates;
}

/** State of a page's date bar. Each period keeps its own date. Dates on today move on at midnight. */
export function useDateBar({
  timezone,
  periodList = PERIODS,
  initialPeriod = Day,
  newestDay,
}: DateBarOptions) {
  const today = useToday(timezone);
  const [choice, setChoice] = useState<Choice>({ timezone, period: initialPeriod, dates: {} });
  const { period, dates } =
    choice.timezone === timezone ? choice : { period: initialPeriod, dates: {} as ChosenDates };
  const newest = newestDay ?? today;
  const date = useMemo(
    () => (timezone === undefined ? null : getPeriodDate(dates, period, newest)),
    [timezone, dates, period, newest],
  );

  const changePeriod = useCallback(
    (next: PeriodType) => setChoice({ timezone, period: next, dates }),
    [timezone, dates],
  );
  const changeDate = useCallback(
    (next: PeriodDate) =>
      setChoice({
        timezone,
        period,
        dates: choosePeriodDate(dates, period, next, { newestDay: newest, today }),
      }),
    [timezone, period, dates, newest, today],
  );

  return {
    /** For charts and requests. */
    shown: { period, date, timezone },
    /** Identifies the period and its date. Null while there is no date. */
    question: date && [period.key, date.year, date.month, date.day, timezone].join(' '),
    /** Props for `PeriodBar`. */
    bar: {
      periodList,
      selectedPeriod: period,
      date,
      timezone,
      rightArrowEnable: date !== null && checkDateMoreEnable(date, period, timezone),
      onPeriodChange: changePeriod,
      onDateChange: changeDate,
    },
  };
}
