import { i18nt, type TextKey } from '../../../core/i18n';
import { getTodayComponent, type ZoneName } from '../../../core/values/dates';

/** Days of a plan: 1 for Monday to 7 for Sunday. */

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
