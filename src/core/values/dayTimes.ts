import { get24HourMode } from '../settings';
import { parseAmPmTime } from './dates';

/** Times of a day as text: "08:00" to "24:00". */

export const DAY_END = 1440;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Returns the minutes since midnight. 0 for invalid texts. */
export function convertDayTime2Number(time = ''): number {
  if (!time.includes(':')) return 0;
  const [hour = 0, minute = 0] = time.split(':').map((part) => Number.parseInt(part, 10) || 0);
  return hour * 60 + minute;
}

export const convertHourMinute2DayTime = (hour = 0, minute = 0): string =>
  `${twoDigits(hour)}:${twoDigits(minute)}`;

export const convertNumber2DayTime = (minutes = 0): string =>
  minutes > 0 ? convertHourMinute2DayTime(Math.floor(minutes / 60), minutes % 60) : '00:00';

export const parseShownDayTimeValue = (time = ''): string => time && parseAmPmTime(time, get24HourMode(), 0);
