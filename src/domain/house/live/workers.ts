import type { ReadHooks, Result } from '@/store/effects';
import { failure, success } from '@/store/effects';
import type { OfHouse } from '../model/records';
import { fetchHouseFastRealtimeInfo, fetchHouseRealtimeInfo } from './api';
import type { HouseRealtimeInfo } from './model';

/** Workers that need more than one call. */

/** The fast record has the current values, the slow one the totals. */
export async function getHouseMergedRealtimeData(
  asked: OfHouse & ReadHooks,
): Promise<Result<HouseRealtimeInfo>> {
  const [slow, fast] = await Promise.all([fetchHouseRealtimeInfo(asked), fetchHouseFastRealtimeInfo(asked)]);
  if (!slow.isSuccess) return failure();
  return success({ ...slow.data, ...(fast.isSuccess && fast.data) });
}
