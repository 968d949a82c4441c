import { i18nt, type TextKey } from '../../../../core/i18n';
import { get24HourMode } from '../../../../core/settings';
import {
  getTodayComponent,
  parseAmPmTime,
  parseCurrentDateTime,
  type ZoneName,
} from '../../../../core/values/dates';

/** Times of a plan: "08:00" to "24:00", and its days: 1 for Monday to 7 for Sunday. */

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

/** A time for the wheels of a picker; without one the present hour, if wanted. */
export function convertDayTime2HourMinute(time = '', isCurrentHour = false) {
  const isTime = time.includes(':');
  const minutes = convertDayTime2Number(time);
  const hour = !isTime && isCurrentHour ? parseCurrentDateTime().hour : Math.floor(minutes / 60);
  return { hour, minute: minutes % 60, hour12: hour > 12 ? hour - 12 : hour, isAm: hour < 12 };
}

export const parseShownDayTimeValue = (time = ''): string => time && parseAmPmTime(time, get24HourMode(), 0);

export const parseWeekDayList4Plan = (): number[] => [1, 2, 3, 4, 5, 6, 7];

const label = (start: string) => (day: number) =>
  parseWeekDayList4Plan().includes(day) ? i18nt(`${start}_${day % 7}` as TextKey) : '';
export const parseWeekDayLabelByDay = label('day_of_week');
export const parseWeekDayShortLabelByDay = label('day_of_week_short');

export const parseWeekDayListLabel = (days: number[] = [], isShort = false): string =>
  days.map(isShort ? parseWeekDayShortLabelByDay : parseWeekDayLabelByDay).join('、');

/** In the house's zone, else the phone's. */
export function getCurrentDayOfWeek(zone?: ZoneName): number {
  const { year, month, day } = getTodayComponent(zone);
  return new Date(Date.UTC(year, month - 1, day)).getUTCDay() || 7;
}
