import type { DateComponent } from '@/core/values/dates';
import { failure, type Result, success } from '@/store/effects';
import { createDayCache } from './dayCache';

const march = (day: number): DateComponent => ({ year: 2026, month: 3, day });

/** Records the loaded days. Those in `broken` fail. */
function watch() {
  const asked: number[] = [];
  const broken = new Set<number>();
  const getDay = createDayCache(async ({ day }): Promise<Result<number>> => {
    asked.push(day);
    return broken.has(day) ? failure() : success(day);
  });
  return { asked, broken, getDay, take: () => asked.splice(0) };
}
const settle = () => new Promise((done) => setTimeout(done));

test('loads the previous days in advance, shares requests, and asks for the newest day again', async () => {
  const { getDay, take } = watch();
  expect(await Promise.all([getDay(march(20), true), getDay(march(20), true)])).toEqual([
    success(20),
    success(20),
  ]);
  await settle();
  expect(take()).toEqual([20, 19, 18, 17]);
  await getDay(march(19), false);
  await settle();
  expect(take()).toEqual([16]);
  await getDay(march(20), true);
  expect(take()).toEqual([20]);
  // Data that were loaded before the evening lack the evening.
  await getDay(march(20), false);
  expect(take()).toEqual([20]);
});

test('forgets failures, and the day that was not used for the longest time', async () => {
  const { getDay, take, broken } = watch();
  broken.add(20);
  expect((await getDay(march(20), false)).isSuccess).toBe(false);
  broken.clear();
  await settle();
  // Loading others would slow down the next attempt.
  expect(take()).toEqual([20]);
  for (const day of [20, 16, 20, 12]) {
    expect(await getDay(march(day), false)).toEqual(success(day));
    await settle();
  }
  take();
  await getDay(march(20), false);
  await settle();
  // Of the twelve loaded days the 16th and 15th were dropped. The 20th was used again, so it stayed.
  expect(take()).toEqual([]);
  await getDay(march(16), false);
  expect(take()).toEqual([16, 15]);
});

test('loads no more days in advance once people have chosen another one', async () => {
  const { getDay, take } = watch();
  await getDay(march(20), false);
  await getDay(march(10), false);
  await settle();
  expect(take()).toEqual([20, 19, 10, 9, 8, 7]);
});
