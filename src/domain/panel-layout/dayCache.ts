import { addDays, type DateComponent, parseDateComponent } from '@/core/values/dates';
import type { Result } from '@/store/effects';

const MOST_DAYS = 10;
const DAYS_AHEAD = 3;

/**
 * Caches the latest days and loads the three before each in advance, so that stepping back is instant.
 * Requests for the same day share one load, and failures are not kept.
 */
export function createDayCache<Day>(load: (date: DateComponent) => Promise<Result<Day>>) {
  /** The most recently used day is the last one. */
  const known = new Map<string, Result<Day>>();
  const pending = new Map<string, Promise<Result<Day>>>();
  const keyOf = (date: DateComponent) => parseDateComponent(date, 'YYYY-MM-DD');
  let shown: DateComponent | undefined;

  function keep(key: string, day: Result<Day>): void {
    known.delete(key);
    known.set(key, day);
    const [oldest] = known.keys();
    if (known.size > MOST_DAYS && oldest) known.delete(oldest);
  }

  function find(date: DateComponent, isUnfinished: boolean): Promise<Result<Day>> {
    const key = keyOf(date);
    const day = isUnfinished ? undefined : known.get(key);
    if (day) {
      keep(key, day);
      return Promise.resolve(day);
    }
    const running = pending.get(key);
    if (running) return running;
    const loading = load(date)
      .then((answer) => {
        if (answer.isSuccess && !isUnfinished) keep(key, answer);
        return answer;
      })
      .finally(() => pending.delete(key));
    pending.set(key, loading);
    return loading;
  }

  /** One after another, and only until people choose another day: a slow line carries no two of them in time. */
  async function loadAhead(date: DateComponent): Promise<void> {
    for (let back = 1; back <= DAYS_AHEAD && date === shown; back += 1) {
      if (!(await find(addDays(date, -back), false)).isSuccess) return;
    }
  }

  /** A day that was still running when it was loaded is always loaded again. */
  return async function getDay(date: DateComponent, isUnfinished: boolean): Promise<Result<Day>> {
    shown = date;
    const answer = await find(date, isUnfinished);
    if (answer.isSuccess) loadAhead(date).catch(() => {});
    return answer;
  };
}
