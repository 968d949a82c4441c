import type { RouteName } from '@/config/routes';
import { getCachedDataCenterArea, getCachedDataCenterKey } from '@/core/dataCenter';
import { getCachedHouse } from '@/core/houseCache';
import { setGlobalToken } from '@/core/settings';
import { getWholeToken } from '@/core/tokens';
import { restoreHouse } from '@/domain/house/current/lastHouse';
import { askLiveEarly } from '@/domain/house/live/earlyLive';
import type { AppDispatch } from '@/store/state';
import { applyStoredPreferences } from '../preferences';
import { applyDataCenter } from './dataCenter';

async function restore(dispatch: AppDispatch): Promise<RouteName> {
  const dcKey = await getCachedDataCenterKey();
  if (!dcKey) return 'AreaGuidePage';
  await applyDataCenter(dispatch, { dcKey, dcUserArea: await getCachedDataCenterArea() });

  // An unreadable secure store counts as no session.
  const token = await getWholeToken();
  if (!token) return 'LoginPage';
  setGlobalToken(token);
  await applyStoredPreferences();
  const house = await getCachedHouse();
  if (house?.houseId) askLiveEarly(dispatch, house.houseId);
  if (house) await restoreHouse(dispatch, house);
  return 'TabbarNavigator';
}

/**
 * Restores the stored session and settings and returns the first page. Signed-in users get in at once, even
 * without a network; the service's data follow later.
 */
export const findFirstPage = (dispatch: AppDispatch): Promise<RouteName> =>
  // An unreadable store counts as empty.
  restore(dispatch).catch(() => 'AreaGuidePage');
