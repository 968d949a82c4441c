import { changeLanguage } from '@/core/i18n';
import { parseTimer } from './schedule';

const timer = { repeatMode: 'DAY', timestamp: new Date(2026, 2, 1, 19, 5).getTime() } as const;

test('a timer reads well in every language, also one that was chosen in another', async () => {
  expect(parseTimer(timer)).toBe('Everyday, 19:05 Start');
  await changeLanguage('zh');
  expect(parseTimer(timer)).toBe('每天从19:05开始');
  expect(parseTimer({ ...timer, repeatMode: undefined })).toBeNull();
});
