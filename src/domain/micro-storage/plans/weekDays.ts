import { getCurrentLanguage, i18nt, type LanguageCode, type TextKey } from '@/core/i18n';
import { parseCurrentDateTime, type ZoneName } from '@/core/values/dates';
import { listed } from '@/core/values/texts';

/** Weekdays of a plan: 1 for Monday to 7 for Sunday. */

export const parseWeekDayList4Plan = (): number[] => [1, 2, 3, 4, 5, 6, 7];

const label = (start: string) => (day: number) =>
  parseWeekDayList4Plan().includes(day) ? i18nt(`${start}_${day % 7}` as TextKey) : '';
export const parseWeekDayLabelByDay = label('day_of_week');
export const parseWeekDayShortLabelByDay = label('day_of_week_short');

/** Languages that write weekdays with a capital. All others only do so at the start. */
const WITH_CAPITALS: LanguageCode[] = ['de', 'en', 'vi'];

export function parseWeekDayListLabel(days: number[] = []): string {
  const isLarge = WITH_CAPITALS.includes(getCurrentLanguage());
  const names = days.map(parseWeekDayLabelByDay);
  return listed(names.map((name, position) => (isLarge || position === 0 ? name : name.toLowerCase())));
}

/** Returns today's weekday in the house's time zone, by default the phone's. */
export function getCurrentDayOfWeek(zone?: ZoneName): number {
  const { year, month, day } = parseCurrentDateTime(zone);
  return new Date(Date.UTC(year, month - 1, day)).getUTCDay() || 7;
}
