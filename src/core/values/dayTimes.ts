import { get24HourMode } from '../settings';
import { parseAmPmTime, parseCurrentDateTime } from './dates';

/** Times of a day as text: "08:00" to "24:00". */

export const DAY_END = 1440;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Minutes of the day; 0 for a text that is no time. */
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

// ---- Called by nothing yet ----

/** A time for the wheels of a picker; without one the present hour, if wanted. */
export function convertDayTime2HourMinute(time = '', isCurrentHour = false) {
  const isTime = time.includes(':');
  const minutes = convertDayTime2Number(time);
  const hour = !isTime && isCurrentHour ? parseCurrentDateTime().hour : Math.floor(minutes / 60);
  return { hour, minute: minutes % 60, hour12: hour > 12 ? hour - 12 : hour, isAm: hour < 12 };
}
