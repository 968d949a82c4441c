import { createShared } from './shared';

/**
 * Milliseconds since an earlier `Date.now()`, for all that waits. The phone's clock may have been set back since: with
 * its sign, the difference would then hold everything up for as long as that.
 */
export const getElapsed = (since: number): number => Math.abs(Date.now() - since);

/** Milliseconds by which the phone's clock is fast; negative if it is slow, null before the first comparison. */
export const clockLead = createShared<number | null>(null);

/** Compares the phone's clock with the service's, in seconds. */
export const setServiceTime = (seconds: number): void => clockLead.set(Date.now() - seconds * 1000);

/** The current time, on a phone with a wrong clock too. For all that is compared with the service's times. */
export const getNow = (): number => Date.now() - (clockLead.get() ?? 0);

/**
 * Limits the time of a device's record, in seconds, to now. For all records that are compared with later ones: the
 * device's clock may be ahead, and the phone's a little slow.
 */
export const limitToNow = (time: number | null): number | null =>
  time && Math.min(time, Math.floor(getNow() / 1000));
