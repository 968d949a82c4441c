import { changeLanguage } from '@/core/i18n';
import { parseWeekDayListLabel } from './weekDays';

test.each([
  ['de', 'Montag, Dienstag, Sonntag'],
  ['fr', 'Lundi, mardi, dimanche'],
  ['ja', '月曜日、火曜日、日曜日'],
  ['ko', '월요일, 화요일, 일요일'],
  ['uk', 'Понеділок, вівторок, неділя'],
] as const)('lists days as %s does', async (code, days) => {
  await changeLanguage(code);
  expect(parseWeekDayListLabel([1, 2, 7])).toBe(days);
});
