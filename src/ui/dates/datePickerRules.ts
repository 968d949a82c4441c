import { DateFormatType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import type { DateFormat } from '@/core/settings';
import { type DateComponent, getDaysInOneMonth } from '@/core/values/dates';

export const DatePickerType = {
  YEAR_MONTH_DAY: 'yyyyMMdd',
  YEAR_MONTH: 'yyyyMM',
  YEAR: 'yyyy',
  /** Times in 24-hour format. The HALF types are for people who use the 12-hour format. */
  TIME: 'HHmm',
  TIME_HOUR: 'HH00',
  HALF_TIME: 'halfHHmm',
  HALF_TIME_HOUR: 'halfHHmm00',
} as const;
export type DatePickerType = (typeof DatePickerType)[keyof typeof DatePickerType];

/** Current values of the wheels. The hour is always 0 to 23. */
export interface PickerValue {
  year: number;
  month: number;
  day: number;
  hour: number;
  minute: number;
}
/** Initial values. Missing parts come from the current time. */
export interface PickerStart extends Partial<Omit<PickerValue, 'month' | 'day'>> {
  month?: number | null;
  day?: number | null;
  /** Set it if `hour` is in 12-hour format. */
  isAm?: boolean;
}
export type MaxDate = { year?: number | null; month?: number | null; day?: number | null } | null | undefined;

export type PickerResult = DateComponent | Pick<PickerValue, 'hour' | 'minute'>;

type Field = keyof PickerValue | 'half';
export interface PickerColumn {
  field: Field;
  options: { value: number; text: string }[];
  selected: number;
}

const FIELDS: Record<DatePickerType, Field[]> = {
  yyyyMMdd: ['year', 'month', 'day'],
  yyyyMM: ['year', 'month'],
  yyyy: ['year'],
  HHmm: ['hour', 'minute'],
  HH00: ['hour', 'minute'],
  halfHHmm: ['half', 'hour', 'minute'],
  halfHHmm00: ['half', 'hour', 'minute'],
};
const ORDERS: Record<DateFormat, Field[]> = {
  [DateFormatType.YEAR_MONTH_DAY]: ['year', 'month', 'day'],
  [DateFormatType.DAY_MONTH_YEAR]: ['day', 'month', 'year'],
  [DateFormatType.MONTH_DAY_YEAR]: ['month', 'day', 'year'],
};
const FIRST_YEAR = 1970;

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, position) => first + position);
const toOptions = (values: number[], toText = (value: number) => String(value).padStart(2, '0')) =>
  values.map((value) => ({ value, text: toText(value) }));

const isHalf = (type: DatePickerType) => type.startsWith('half');
const isWholeHour = (type: DatePickerType) => type.endsWith('00');

/** Ignores an incomplete latest day. For choosing months, the day may be missing. */
function getLimit(type: DatePickerType, max: MaxDate, now: Date) {
  const isWhole = max?.year && max.month && (max.day || type === DatePickerType.YEAR_MONTH);
  return isWhole
    ? { year: max.year!, month: max.month!, day: max.day || 31 }
    : { year: now.getFullYear() + 50, month: 12, day: 31 };
}
type Limit = ReturnType<typeof getLimit>;

const getLastMonth = (year: number, limit: Limit) => (year === limit.year ? limit.month : 12);
const getLastDay = (year: number, month: number, limit: Limit) =>
  Math.min(getDaysInOneMonth(year, month), year === limit.year && month === limit.month ? limit.day : 31);

/** Returns the nearest valid day. */
function settle(value: PickerValue, limit: Limit): PickerValue {
  const year = clamp(value.year, FIRST_YEAR, limit.year);
  const month = clamp(value.month, 1, getLastMonth(year, limit));
  return { ...value, year, month, day: clamp(value.day, 1, getLastDay(year, month, limit)) };
}

export function createPicker(type: DatePickerType, max: MaxDate, order: DateFormat, now = new Date()) {
  const limit = getLimit(type, max, now);
  const fields =
    isHalf(type) || type.startsWith('HH')
      ? FIELDS[type]
      : ORDERS[order].filter((field) => FIELDS[type].includes(field));

  const getOptions = (field: Field, { year, month, hour }: PickerValue) => {
    switch (field) {
      case 'year':
        return toOptions(range(FIRST_YEAR, limit.year));
      case 'month':
        return toOptions(range(1, getLastMonth(year, limit)));
      case 'day':
        return toOptions(range(1, getLastDay(year, month, limit)));
      case 'half':
        return [
          { value: 0, text: i18nt('am') },
          { value: 12, text: i18nt('pm') },
        ];
      case 'hour':
        if (!isHalf(type)) return toOptions(range(0, 23));
        return hour < 12
          ? toOptions(range(0, 11))
          : toOptions(range(12, 23), (at) => String(at === 12 ? 12 : at - 12).padStart(2, '0'));
      case 'minute':
        return toOptions(isWholeHour(type) ? [0] : range(0, 59));
    }
  };

  return {
    start({ isAm, ...given }: PickerStart): PickerValue {
      const hour = given.hour ?? now.getHours();
      const isTwelveHourForm = isAm !== undefined && given.hour !== undefined;
      return settle(
        {
          year: given.year ?? now.getFullYear(),
          month: given.month ?? now.getMonth() + 1,
          day: given.day ?? now.getDate(),
          hour: isTwelveHourForm ? (hour % 12) + (isAm ? 0 : 12) : hour,
          minute: isWholeHour(type) ? 0 : (given.minute ?? now.getMinutes()),
        },
        limit,
      );
    },

    getColumns: (value: PickerValue): PickerColumn[] =>
      fields.map((field) => ({
        field,
        options: getOptions(field, value),
        selected: field === 'half' ? (value.hour < 12 ? 0 : 12) : value[field],
      })),

    /** Applies the new value of one wheel and adjusts the others. */
    turn: (value: PickerValue, field: Field, picked: number): PickerValue =>
      settle(
        field === 'half' ? { ...value, hour: (value.hour % 12) + picked } : { ...value, [field]: picked },
        limit,
      ),

    /** Returns a date or a time. Parts of a date that the mode does not have are 1. */
    getResult({ year, month, day, hour, minute }: PickerValue): PickerResult {
      if (fields.includes('hour')) return { hour, minute };
      return {
        year,
        month: fields.includes('month') ? month : 1,
        day: fields.includes('day') ? day : 1,
      };
    },
  };
}
