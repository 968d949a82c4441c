import type { RouteName } from '../../../config/routes';
import { getCachedDataCenterArea, getCachedDataCenterKey } from '../../../core/dataCenter';
import { getCachedHouse, loadLastValues } from '../../../core/houseCache';
import { setGlobalToken } from '../../../core/settings';
import { getWholeToken } from '../../../core/tokens';
import type { AppDispatch } from '../../../store/state';
import { askLiveEarly } from '../../house/earlyLive';
import { resetStoreHouse } from '../../house/slice';
import { applyDataCenter } from './dataCenter';
import { applyStoredPreferences } from './signIn';

async function restore(dispatch: AppDispatch): Promise<RouteName> {
  const dcKey = await getCachedDataCenterKey();
  if (!dcKey) return 'AreaGuidePage';
  await applyDataCenter(dispatch, { dcKey, dcUserArea: await getCachedDataCenterArea() });

  // A secure store that cannot be read holds no session.
  const token = await getWholeToken().catch(() => null);
  if (!token) return 'LoginPage';
  setGlobalToken(token);
  await applyStoredPreferences();
  const house = await getCachedHouse();
  if (house?.houseId) askLiveEarly(dispatch, house.houseId);
  if (house) dispatch(resetStoreHouse(house));
  await loadLastValues();
  return 'TabbarNavigator';
}

/**
 * Puts back what the phone remembers, and with it decides where the app begins. Someone who is signed in is in
 * at once; what the service says comes later, also without a network.
 */
export const findFirstPage = (dispatch: AppDispatch): Promise<RouteName> =>
  // A store that cannot be read is as good as empty.
  restore(dispatch).catch(() => 'AreaGuidePage');
