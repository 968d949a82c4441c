import { PeriodType } from '../../config/enums';
import { addDays, type DateComponent, getDaysInOneMonth } from '../../core/values/dates';
import { isRecord, type JsonRecord, toList, toNumber, toText } from '../../core/values/json';
import type { ChartPoint } from '../../ui/charts';

/** Reading what the service answers about a stretch of time. */

export const readRows = (value: unknown): JsonRecord[] => toList(value).filter(isRecord);
export const isMissing = (value: unknown): boolean => ['', 'null'].includes(toText(value) ?? '');
/** Seconds since 1970; a missing time passes no comparison. */
export const toTime = (value: unknown): number => toNumber(value) ?? Number.NaN;

export function toPoint(x: number, value: unknown, timeStamp: string | number): ChartPoint {
  // Nearly all values are numbers, and a day has thousands.
  if (typeof value === 'number') return { x, y: value, value, timeStamp };
  return isMissing(value)
    ? { x, y: 0, value: null, timeStamp }
    : { x, y: toNumber(value) ?? 0, value: toText(value), timeStamp };
}

/** The place of one bar, its date, and what the service recorded for it. */
interface Slot {
  x: number;
  date: DateComponent;
  record?: JsonRecord;
}

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** Days come as "20240507" or, in a month's records, as the number alone. */
function readDate({ year, month, day }: JsonRecord): DateComponent {
  const text = toText(day) ?? '';
  const read = (value: unknown) => toNumber(value) ?? 0;
  return {
    year: read(year),
    month: read(month),
    day: read(text.length > 6 ? text.slice(6) : text),
  };
}

/** Every bar of a period, also those without a record. A total has one for each recorded year. */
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
        .filter(({ date }) => date.year > 0)
        .map(({ record, date }) => ({ x: date.year, date, record }))
        .sort((a, b) => a.x - b.x);
  }
}
