import { getNow } from '@/core/clock';

/** Three days, in seconds. */
const FRESH_FOR = 259_200;

interface Moment {
  /** When the values were measured (all times in seconds since 1970). */
  collectionTime?: number | null;
  /** The service's clock. Falls back to the phone's. */
  serverTime?: number | null;
}

/** Whether a device's values are recent enough to show. */
export function checkIsFresh(
  { collectionTime, serverTime }: Moment,
  { isLastMomentIn = false } = {},
): boolean {
  if (!collectionTime) return false;
  const age = (serverTime || getNow() / 1000) - collectionTime;
  return age < FRESH_FOR || (isLastMomentIn && age === FRESH_FOR);
}
