import { PeriodType } from '@/config/enums';
import { addDays, type DateComponent, getDaysInOneMonth } from '@/core/values/dates';
import { isRecord, type JsonRecord, toList, toNumber, toText } from '@/core/values/json';
import type { ChartPoint } from '@/ui/charts';

/** Readers for the service's statistics. */

export const readRows = (value: unknown): JsonRecord[] => toList(value).filter(isRecord);
export const isMissing = (value: unknown): boolean => ['', 'null'].includes(toText(value) ?? '');
/** Reads seconds since 1970. A missing time becomes NaN, so that every comparison with it is false. */
export const toTime = (value: unknown): number => toNumber(value) ?? Number.NaN;

export function toPoint(x: number, value: unknown, timeStamp: string | number): ChartPoint {
  // Fast path: nearly all values are numbers, and a day has thousands.
  if (typeof value === 'number') return { x, y: value, value, timeStamp };
  return isMissing(value)
    ? { x, y: 0, value: null, timeStamp }
    : { x, y: toNumber(value) ?? 0, value: toText(value), timeStamp };
}

/** Position of a bar, its date and its record. */
interface Slot {
  x: number;
  date: DateComponent;
  record?: JsonRecord;
}

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** Days come as "20240507", or as a mere number in the records of a month. */
function readDate({ year, month, day }: JsonRecord): DateComponent {
  const text = toText(day) ?? '';
  const read = (value: unknown) => toNumber(value) ?? 0;
  return {
    year: read(year),
    month: read(month),
    day: read(text.length > 6 ? text.slice(6) : text),
  };
}

/** A chart has a place for every year between the first and the last, so one absurd year would freeze it. */
const isYear = (year: number) => Number.isInteger(year) && year >= 1970 && year < 2100;

/** Returns all bars of a period, even those without a record. A total has one bar per recorded year. */
export function getSlots(period: { key: string }, start: DateComponent, rows: readonly JsonRecord[]): Slot[] {
  const dated = rows.map((record) => ({ record, date: readDate(record) }));
  const fill = (slots: Slot[], ...parts: (keyof DateComponent)[]) =>
    slots.map((slot) => ({
      ...slot,
      record: dated.findLast(({ date }) => parts.every((part) => date[part] === slot.date[part]))?.record,
    }));
  const { year, month } = start;
  switch (period.key) {
    case PeriodType.Week.key:
      return fill(
        range(0, 6).map((x) => ({ x, date: addDays(start, x) })),
        'year',
        'month',
        'day',
      );
    case PeriodType.Month.key: {
      const days = range(1, getDaysInOneMonth(year, month));
      return fill(
        days.map((x) => ({ x, date: { year, month, day: x } })),
        'year',
        'month',
        'day',
      );
    }
    case PeriodType.Year.key:
      return fill(
        range(1, 12).map((x) => ({ x, date: { year, month: x, day: 1 } })),
        'year',
        'month',
      );
    default:
      return dated
        .filter(({ date }) => isYear(date.year))
        .map(({ record, date }) => ({ x: date.year, date, record }))
        .sort((a, b) => a.x - b.x);
  }
}
