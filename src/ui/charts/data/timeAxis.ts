import { PeriodType } from '@/config/enums';
import { getDisplayDateFormatter } from '@/core/settings';
import {
  addDays,
  type DateComponent,
  getZeroClockTimestamp,
  parseDateComponent,
  type ZoneName,
} from '@/core/values/dates';
import type { ChartAnswer, XAxis } from '../records';

/** Returns the labels of seven days from the given one on: month and day in the user's order. */
export const getDateTextOfWeek = (date: DateComponent): string[] =>
  Array.from({ length: 7 }, (_, days) =>
    parseDateComponent(addDays(date, days), getDisplayDateFormatter().MM_DD),
  );

const MONTH: XAxis = { min: 1, max: 31, labelCount: 15 };
const YEAR: XAxis = { min: 1, max: 12, labelCount: 12 };

const HALF_HOURS = Array.from({ length: 48 }, (_, place) => ({ hour: place >> 1, minute: 30 * (place % 2) }));

/**
 * Axis for a day with one bar per half hour. It has a label every three hours, and the mark shows the exact
 * time.
 */
export const getHalfHourAxis = (): XAxis => ({
  min: 0,
  max: 47,
  centerLabelEnabled: false,
  intervalList: HALF_HOURS.map(({ hour }) => String(hour - (hour % 3))),
  markList: HALF_HOURS.map((time) => parseDateComponent(time, 'HH:mm')),
});

/**
 * Returns the time axis of a period. A day's axis is as long as that day was in its time zone. For a week pass
 * its first day.
 */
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

/** Returns the years that a total covers: those of its bars, or from 2020 on while it is loading. */
export function getYearsText(series: ChartAnswer | null | undefined, thisYear: number): string {
  const bars = Object.values(series ?? {})[0]?.datas;
  const [first, last] = [bars?.[0]?.x ?? 2020, bars?.at(-1)?.x ?? thisYear];
  return first === last ? String(first) : `${first} - ${last}`;
}
