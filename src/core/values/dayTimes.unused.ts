import { parseCurrentDateTime } from './dates';
import { convertDayTime2Number } from './dayTimes';

/**
 * Returns a time for the wheels of a picker. Without one it starts at the current hour if requested, otherwise
 * at midnight.
 */
export function convertDayTime2HourMinute(time = '', isCurrentHour = false) {
  const isTime = time.includes(':');
  const minutes = convertDayTime2Number(time);
  const hour = !isTime && isCurrentHour ? parseCurrentDateTime().hour : Math.floor(minutes / 60);
  return { hour, minute: minutes % 60, hour12: hour > 12 ? hour - 12 : hour, isAm: hour < 12 };
}
