/** Three days, in seconds. */
const FRESH_FOR = 259_200;

interface Moment {
  /** When the values were measured; all times in seconds since 1970. */
  collectionTime?: number | null;
  /** The service's clock; the phone's where it is not known. */
  serverTime?: number | null;
}

/** Whether the values of a device are young enough to say what it does now. */
export function checkIsFresh(
  { collectionTime, serverTime }: Moment,
  { isLastMomentIn = false } = {},
): boolean {
  if (!collectionTime) return false;
  const age = (serverTime || Date.now() / 1000) - collectionTime;
  return age < FRESH_FOR || (isLastMomentIn && age === FRESH_FOR);
}
