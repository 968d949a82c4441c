import { getCurrentLanguage, i18nt, type LanguageCode, type TextKey } from '../../../core/i18n';
import { getTodayComponent, type ZoneName } from '../../../core/values/dates';
import { listed } from '../../../core/values/texts';

/** Days of a plan: 1 for Monday to 7 for Sunday. */

export const parseWeekDayList4Plan = (): number[] => [1, 2, 3, 4, 5, 6, 7];

const label = (start: string) => (day: number) =>
  parseWeekDayList4Plan().includes(day) ? i18nt(`${start}_${day % 7}` as TextKey) : '';
export const parseWeekDayLabelByDay = label('day_of_week');
export const parseWeekDayShortLabelByDay = label('day_of_week_short');

/** All other languages write weekdays in lower case, except at the beginning. */
const WITH_CAPITALS: LanguageCode[] = ['de', 'en', 'vi'];

export function parseWeekDayListLabel(days: number[] = []): string {
  const isLarge = WITH_CAPITALS.includes(getCurrentLanguage());
  const names = days.map(parseWeekDayLabelByDay);
  return listed(names.map((name, position) => (isLarge || position === 0 ? name : name.toLowerCase())));
}

/** In the house's zone, else the phone's. */
export function getCurrentDayOfWeek(zone?: ZoneName): number {
  const { year, month, day } = getTodayComponent(zone);
  return new Date(Date.UTC(year, month - 1, day)).getUTCDay() || 7;
}
