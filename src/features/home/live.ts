import { compareDays, type ZoneName } from '../../core/values/dates';
import type { HouseRealtimeInfo } from '../../domain/house/model/live';

/** So many seconds after it was measured a record is no longer of now; then nobody can tell any more whether
 * energy still flows like that; and at last it says nothing. */
const LATE = 120;
const OLD = 600;
const OUTDATED = 86_400;

const getAge = ({ lastUpdateTime }: HouseRealtimeInfo, now: number) => now / 1000 - (lastUpdateTime ?? 0);

export const isLate = (live: HouseRealtimeInfo, now = Date.now()): boolean => getAge(live, now) > LATE;
export const isOld = (live: HouseRealtimeInfo, now = Date.now()): boolean => getAge(live, now) > OLD;
export const isOutdated = (live: HouseRealtimeInfo, now = Date.now()): boolean =>
  getAge(live, now) > OUTDATED;

const getTime = ({ lastUpdateTime }: HouseRealtimeInfo) => (lastUpdateTime ?? 0) * 1000;

/** Whether the record's sums are those of the day that the house has now. */
export const isOfToday = (live: HouseRealtimeInfo, zone?: ZoneName): boolean =>
  Boolean(live.lastUpdateTime) && compareDays(getTime(live), Date.now(), zone) >= 0;

/** What Home keeps of a record. Where its time is doubtful, whatever comes next is newer. */
export type KnownLive = HouseRealtimeInfo & { isDoubtful?: boolean };

/**
 * Records come asked for and by themselves, in any order: the newer counts, and what it leaves out stays. One
 * that claims to be from the future counts as of now, since the phone's clock may be slow.
 */
export function mergeLive(known: KnownLive | undefined, news: HouseRealtimeInfo, zone?: ZoneName): KnownLive {
  const now = Math.floor(Date.now() / 1000);
  const { lastUpdateTime = 0 } = news;
  const next: KnownLive = { ...news };
  if (lastUpdateTime > now) next.lastUpdateTime = now;
  if (lastUpdateTime > now + LATE) next.isDoubtful = true;
  if (!known?.lastUpdateTime) return next;
  const isNewer = known.isDoubtful || lastUpdateTime >= known.lastUpdateTime;
  const { isDoubtful, ...former } = known;
  const [older, newer] = isNewer ? [former, next] : [next, known];
  // Sums of another day must not stand beside those of this one.
  const isSameDay = compareDays(getTime(older), getTime(newer), zone) === 0;
  return isSameDay ? { ...older, ...newer } : newer;
}
