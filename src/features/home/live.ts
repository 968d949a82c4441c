import { clockLead, getNow } from '@/core/clock';
import { compareDays, type ZoneName } from '@/core/values/dates';
import type { HouseRealtimeInfo } from '@/domain/house/live/model';

/**
 * Age of a record in seconds: from LATE on it is not "live", from OLD on the energy flow stands still, from
 * OUTDATED on no powers are shown.
 */
const LATE = 120;
const OLD = 600;
const OUTDATED = 86_400;

/**
 * Why the phone's clock has to be compared again: it seems to be fast or slow, or to have been set right since. A record
 * may also just be late, or its device's clock wrong.
 */
export const findClockDoubt = (live: KnownLive): 'fast' | 'slow' | null => {
  const lead = clockLead.get();
  // If the phone's clock was right, the device's is wrong.
  if (live.isDoubtful) return lead === null || Math.abs(lead) > LATE * 1000 ? 'slow' : null;
  return live.lastUpdateTime && isLate(live) ? 'fast' : null;
};

type Dated = Pick<HouseRealtimeInfo, 'lastUpdateTime'>;
const getAge = ({ lastUpdateTime }: Dated, now: number) => now / 1000 - (lastUpdateTime ?? 0);

export const isLate = (live: Dated, now = getNow()): boolean => getAge(live, now) > LATE;
export const isOld = (live: Dated, now = getNow()): boolean => getAge(live, now) > OLD;
export const isOutdated = (live: Dated, now = getNow()): boolean => getAge(live, now) > OUTDATED;

const getTime = ({ lastUpdateTime }: HouseRealtimeInfo) => (lastUpdateTime ?? 0) * 1000;

/** Whether the sums of the record belong to the current day at the house. */
export const isOfToday = (live: HouseRealtimeInfo, zone?: ZoneName): boolean =>
  Boolean(live.lastUpdateTime) && compareDays(getTime(live), getNow(), zone) >= 0;

/** Live values that Home keeps. If `isDoubtful` is set, any next record counts as newer. */
export type KnownLive = HouseRealtimeInfo & { isDoubtful?: boolean };

/**
 * Merges two records, which may arrive in any order. The newer one wins, and its missing values are taken from
 * the older one. A record from the future counts as current, because the phone's clock may be slow.
 */
export function mergeLive(known: KnownLive | undefined, news: HouseRealtimeInfo, zone?: ZoneName): KnownLive {
  const now = Math.floor(getNow() / 1000);
  const { lastUpdateTime = 0 } = news;
  const next: KnownLive = { ...news };
  if (lastUpdateTime > now) next.lastUpdateTime = now;
  if (lastUpdateTime > now + LATE) next.isDoubtful = true;
  if (!known?.lastUpdateTime) return next;
  const isNewer = known.isDoubtful || lastUpdateTime >= known.lastUpdateTime;
  const { isDoubtful, ...former } = known;
  const [older, newer] = isNewer ? [former, next] : [next, known];
  // Do not mix sums of different days.
  const isSameDay = compareDays(getTime(older), getTime(newer), zone) === 0;
  return isSameDay ? { ...older, ...newer } : newer;
}
