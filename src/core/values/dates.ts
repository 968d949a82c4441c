import { AppConfig } from '@/config/AppConfig';
import { PeriodType } from '@/config/enums';
import { getNow } from '../clock';
import { get24HourMode, getDisplayDateFormatter } from '../settings';
import { toNumber } from './json';
import { DAY, findZone, HOUR, MINUTE, type OffsetAt, phoneOffset, QUARTER, type ZoneName } from './zones';

export type { ZoneName };

/** A calendar day, month from 1 to 12, with the time of day where that matters. */
export interface DateComponent {
  year: number;
  month: number;
  day: number;
  hour?: number;
  minute?: number;
  second?: number;
}
/** A number counts milliseconds since 1970, a text is an ISO date. */
export type TimeValue = Date | number | string;
type ClockReading = Required<DateComponent>;
type DateParts = { [Part in keyof DateComponent]?: DateComponent[Part] | 'XX' | null };

const DEFAULT_ZONE = 'PRC';
/** No calendar reaches further. */
const LAST_INSTANT = 8.64e15 - DAY;

// ---- Zones ----

/** Old phones do not know zones that were renamed later, such as "Europe/Kyiv". Their own is likely the same one. */
export const houseZone = (zone?: ZoneName): OffsetAt => findZone(zone || DEFAULT_ZONE) ?? phoneOffset;

/** Texts without a zone are in the phone's local time. Without a time they mean midnight. */
const toInstant = (time: TimeValue): number =>
  typeof time === 'string'
    ? Date.parse(/^\d{4}-\d\d-\d\d$/.test(time) ? `${time}T00:00` : time)
    : Number(time);

export function readClock(time: TimeValue, offsetAt: OffsetAt): ClockReading {
  const instant = toInstant(time);
  const clock = new Date(instant + offsetAt(instant));
  return {
    year: clock.getUTCFullYear(),
    month: clock.getUTCMonth() + 1,
    day: clock.getUTCDate(),
    hour: clock.getUTCHours(),
    minute: clock.getUTCMinutes(),
    second: clock.getUTCSeconds(),
  };
}

// ---- Time stamps ----

/** The service counts seconds, the phone milliseconds: up to ten characters are seconds. */
export const normalizeDateTime4Millisecond = <T>(time: T): T | number =>
  typeof time === 'number' && time !== 0 && String(time).length <= 10 ? time * 1000 : time;

/** Reads seconds since 1970. A time that no calendar reaches counts as missing. */
export function toSeconds(value: unknown): number | null {
  const seconds = toNumber(value);
  return seconds !== null && Math.abs(seconds) * 1000 < LAST_INSTANT ? seconds : null;
}

/** Returns the local time in a zone, by default the phone's. Null without a time. */
export function parseDateTime(time?: TimeValue | null, zone?: ZoneName): ClockReading | null {
  if (!time || !(Math.abs(toInstant(time)) < LAST_INSTANT)) return null;
  return readClock(time, findZone(zone) ?? phoneOffset);
}

export const parseCurrentDateTime = (zone?: ZoneName): ClockReading =>
  readClock(getNow(), findZone(zone) ?? phoneOffset);

// ---- Texts ----

/** Turns the two hour digits at a position into the 12-hour form; a plan's end at 24:00 is 12:00 AM. */
export function parseAmPmTime(text: string, is24Hour: boolean, hourPosition: number): string {
  if (is24Hour) return text;
  const hour = Number(text.slice(hourPosition, hourPosition + 2)) % 24;
  const shown = String(hour % 12 || 12).padStart(2, '0');
  return `${text.slice(0, hourPosition)}${shown}${text.slice(hourPosition + 2)} ${hour < 12 ? 'AM' : 'PM'}`;
}

const TOKENS = { YYYY: 'year', MM: 'month', DD: 'day', HH: 'hour', mm: 'minute', ss: 'second' } as const;

/** Fills a pattern; what the record lacks stays as it is. "XX" is written unchanged. */
export function parseDateComponent(
  date?: DateParts | null,
  pattern: string = getDisplayDateFormatter().DATE,
  is24Hour: boolean = get24HourMode(),
): string {
  const text = pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (token) => {
    const part = date?.[TOKENS[token as keyof typeof TOKENS]];
    const isMissing = part == null || (part === 0 && /[YMD]/.test(token));
    return isMissing ? token : String(part).padStart(token.length, '0');
  });
  const hourPosition = pattern.indexOf('HH');
  return date?.hour == null || hourPosition < 0 ? text : parseAmPmTime(text, is24Hour, hourPosition);
}

/** Formats a time in a zone, by default the phone's, in the user's 12 or 24-hour format. */
export function parseDate(
  time?: TimeValue | null,
  zone?: ZoneName,
  pattern: string = getDisplayDateFormatter().YYYY_MM_DD_HH_mm,
  whenNone: string = AppConfig.NO_DATA_SHOW,
): string {
  const clock = parseDateTime(time, zone);
  return clock ? parseDateComponent(clock, pattern) : whenNone;
}

/** Formats a time stamp in seconds or milliseconds. Fast enough for every point of a chart. */
export const parseDateTimeShownValue = (
  time?: TimeValue | null,
  zone?: ZoneName,
  pattern?: string,
  whenNone?: string,
): string => parseDate(normalizeDateTime4Millisecond(time), zone, pattern, whenNone);

/** First and last moment of a day, in seconds since 1970. */
export function getDaySpan({ year, month, day }: DateComponent, zone?: ZoneName): [number, number] {
  const next = addDays({ year, month, day }, 1);
  return [
    getZeroClockTimestamp(year, month, day, zone),
    getZeroClockTimestamp(next.year, next.month, next.day, zone),
  ];
}

/** Formats the first and last day of a week. Without a first day the week starts today. */
export function parseWeek(firstDay?: DateComponent | null, zone?: ZoneName): string {
  const first = firstDay ?? getTodayComponent(zone);
  return `${parseDateComponent(first)} - ${parseDateComponent(addDays(first, 6))}`;
}

/** Returns the zone's current offset, such as " UTC+08:00", regardless of the time shown beside it. */
export function parseTimeZoneShownValue(zone?: ZoneName, whenNone: string = AppConfig.NO_DATA_SHOW): string {
  if (!zone) return whenNone;
  const offset = houseZone(zone)(Date.now());
  const size = { hour: Math.floor(Math.abs(offset) / HOUR), minute: (Math.abs(offset) % HOUR) / MINUTE };
  return ` UTC${offset < 0 ? '-' : '+'}${parseDateComponent(size, 'HH:mm', true)}`;
}

export function getCurrentDateOffsetDay(
  zone?: ZoneName,
  days = 0,
  pattern: string = getDisplayDateFormatter().DATE,
): string {
  return parseDateComponent(addDays(parseCurrentDateTime(zone), days), pattern);
}

// ---- Calendar days in the house's time zone ----

export function addDays<T extends DateComponent>(date: T, days: number): T {
  const moved = new Date(Date.UTC(date.year, date.month - 1, date.day + days));
  return { ...date, year: moved.getUTCFullYear(), month: moved.getUTCMonth() + 1, day: moved.getUTCDate() };
}

export function getDateComponent(time: TimeValue, zone?: ZoneName): DateComponent {
  const { year, month, day } = readClock(time, houseZone(zone));
  return { year, month, day };
}

export const getTodayComponent = (zone?: ZoneName): DateComponent => getDateComponent(getNow(), zone);

/** Returns the start of a day in a zone, in seconds since 1970. For an invalid day it returns the current time. */
export function getZeroClockTimestamp(
  year?: number | null,
  month?: number | null,
  day?: number | null,
  zone?: ZoneName,
): number {
  const midnight = Date.UTC(year || Number.NaN, (month || Number.NaN) - 1, day || Number.NaN);
  // An invalid day such as 31 April would become a day of the next month.
  if (new Date(midnight).getUTCMonth() + 1 !== month) return Math.trunc(Date.now() / 1000);
  const offsetAt = houseZone(zone);
  // Some clocks change at midnight. If midnight comes twice, the first one counts. If it is skipped, the day
  // begins later.
  const around = [offsetAt(midnight - DAY), offsetAt(midnight + DAY)];
  const first = midnight - Math.max(...around);
  return (first + offsetAt(first) === midnight ? first : midnight - Math.min(...around)) / 1000;
}

export const getDaysInOneMonth = (year: number, month: number): number =>
  new Date(Date.UTC(year, month, 0)).getUTCDate();

// ---- Comparisons ----

type PartialDate = Partial<DateComponent> | null | undefined;

/** Fields that are missing on either side count as equal. */
function compareBy(fields: (keyof DateComponent)[], a: PartialDate, b: PartialDate): -1 | 0 | 1 {
  for (const field of fields) {
    const difference = (a?.[field] ?? Number.NaN) - (b?.[field] ?? Number.NaN);
    if (difference < 0) return -1;
    if (difference > 0) return 1;
  }
  return 0;
}

export const compareYearMonthDay = (a: PartialDate, b: PartialDate) =>
  compareBy(['year', 'month', 'day'], a, b);
/**
 * Compares the days of two instants. Days always begin on a quarter of an hour, so instants within the same
 * quarter need no zone, whose first offset is slow to compute.
 */
export const compareDays = (a: number, b: number, zone?: ZoneName): number =>
  Math.floor(a / QUARTER) === Math.floor(b / QUARTER)
    ? 0
    : compareYearMonthDay(getDateComponent(a, zone), getDateComponent(b, zone));
export const compareYearMonth = (a: PartialDate, b: PartialDate) => compareBy(['year', 'month'], a, b);

/** Whether a later period than the shown one can be chosen. A week is given by its first day. */
export function checkDateMoreEnable(shown: PartialDate, period: { key: string }, zone?: ZoneName): boolean {
  const today = getTodayComponent(zone);
  switch (period.key) {
    case PeriodType.Week.key:
      return compareYearMonthDay(shown, addDays(today, -6)) < 0;
    case PeriodType.Month.key:
      return compareYearMonth(shown, today) < 0;
    case PeriodType.Year.key:
      return compareBy(['year'], shown, today) < 0;
    default:
      return compareYearMonthDay(shown, today) < 0;
  }
}
