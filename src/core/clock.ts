import { createShared } from './shared';

/**
 * Milliseconds since an earlier `Date.now()`. Endless if the phone's clock has been set back since: whatever waits for
 * it would otherwise stand still for as long as that.
 */
export function getElapsed(since: number): number {
  const elapsed = Date.now() - since;
  return elapsed < 0 ? Number.POSITIVE_INFINITY : elapsed;
}

/** Milliseconds by which the phone's clock is fast; negative if it is slow, null before the first comparison. */
export const clockLead = createShared<number | null>(null);

/** Compares the phone's clock with the service's, in seconds. */
export const setServiceTime = (seconds: number): void => clockLead.set(Date.now() - seconds * 1000);

/** The current time, on a phone with a wrong clock too. For all that is compared with the service's times. */
export const getNow = (): number => Date.now() - (clockLead.get() ?? 0);
