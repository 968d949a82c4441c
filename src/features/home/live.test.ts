import { clockLead, setServiceTime } from '@/core/clock';
import { getTodayComponent } from '@/core/values/dates';
import { findClockDoubt, isLate, isOfToday, isOutdated, mergeLive } from './live';

const at = (time: string) => ({ lastUpdateTime: Date.parse(time) / 1000 });

test('the newer record wins, whichever comes first, and takes missing values from the older one', () => {
  const asked = { ...at('2026-06-01T10:00Z'), usePower: 5, incomeValue: 3 };
  const pushed = { ...at('2026-06-01T10:01Z'), usePower: 7 };
  const merged = { ...pushed, incomeValue: 3 };
  expect(mergeLive(asked, pushed, 'Europe/Berlin')).toEqual(merged);
  expect(mergeLive(pushed, asked, 'Europe/Berlin')).toEqual(merged);
  expect(mergeLive(undefined, pushed)).toEqual(pushed);
  expect(mergeLive({}, {})).toEqual({});
});

test('the sums end with the day at the house, not on the phone', () => {
  const evening = { ...at('2026-06-01T21:59Z'), incomeValue: 3 };
  const midnight = at('2026-06-01T22:00Z');
  expect(mergeLive(evening, midnight, 'Europe/Berlin')).toEqual(midnight);
  expect(mergeLive(evening, midnight, 'Europe/London')).toHaveProperty('incomeValue', 3);

  jest.useFakeTimers({ now: Date.parse('2026-06-01T22:30Z') });
  expect(isOfToday(evening, 'Europe/Berlin')).toBe(false);
  expect(isOfToday(evening, 'Europe/London')).toBe(true);
  expect(isOfToday({}, 'Europe/Berlin')).toBe(false);
  jest.useRealTimers();
});

test('a record gets old; one from the future, due to a wrong clock, is live', () => {
  const now = Date.parse('2026-06-01T10:00Z');
  const ages = ['2026-06-03T10:00Z', '2026-06-01T09:59Z', '2026-06-01T09:00Z', '2026-05-31T09:00Z'].map(at);
  expect(ages.map((live) => isLate(live, now))).toEqual([false, false, true, true]);
  expect(ages.map((live) => isOutdated(live, now))).toEqual([false, false, false, true]);
});

test('a record is as old on a phone whose clock is a day fast', () => {
  jest.useFakeTimers({ now: Date.parse('2026-06-02T10:00Z') });
  setServiceTime(Date.parse('2026-06-01T10:00Z') / 1000);
  expect(isLate(at('2026-06-01T09:59Z'))).toBe(false);
  expect(isLate(at('2026-06-01T09:00Z'))).toBe(true);
  expect(isOfToday(at('2026-06-01T09:00Z'), 'Europe/Berlin')).toBe(true);
  setServiceTime(Date.now() / 1000);
  jest.useRealTimers();
});

test('a phone whose clock is a day slow is found out, and then knows the day', () => {
  jest.useFakeTimers({ now: Date.parse('2026-05-31T08:00Z') });
  clockLead.set(null);
  const news = at('2026-06-01T10:00Z');
  const early = mergeLive(undefined, news);
  expect(findClockDoubt(early)).toBe('slow');
  setServiceTime(news.lastUpdateTime);
  expect(mergeLive(early, news)).toEqual(news);
  expect(getTodayComponent('Europe/Berlin')).toEqual({ year: 2026, month: 6, day: 1 });
  setServiceTime(Date.now() / 1000);
  jest.useRealTimers();
});

test('the clock is compared again if records look late, and once it has been set right', () => {
  jest.useFakeTimers({ now: Date.parse('2026-06-01T10:15Z') });
  const live = at('2026-06-01T10:00Z');
  expect(findClockDoubt(live)).toBe('fast');
  setServiceTime(live.lastUpdateTime);
  expect(findClockDoubt(live)).toBeNull();

  jest.setSystemTime(Date.parse('2026-06-01T10:05Z'));
  const later = mergeLive(live, at('2026-06-01T10:05Z'));
  expect(findClockDoubt(later)).toBe('slow');
  setServiceTime(Date.now() / 1000);
  expect(findClockDoubt(later)).toBeNull();
  expect(mergeLive(later, at('2026-06-01T10:05Z'))).toEqual(at('2026-06-01T10:05Z'));
  jest.useRealTimers();
});

test('a record from the future counts as current, and does not block later ones', () => {
  jest.useFakeTimers({ now: Date.parse('2026-06-01T10:00Z') });
  const wrong = mergeLive(
    { ...at('2026-06-01T09:55Z'), incomeValue: 3 },
    { ...at('2026-07-01T10:00Z'), usePower: 9 },
  );
  expect(wrong).toMatchObject({ ...at('2026-06-01T10:00Z'), usePower: 9 });
  const right = { ...at('2026-06-01T09:59Z'), usePower: 5 };
  expect(mergeLive(wrong, right)).toEqual({ ...right, incomeValue: 3 });
  jest.useRealTimers();
});
