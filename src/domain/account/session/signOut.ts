import { EffectActions } from '../../../config/EffectActions';
import { StorageKeys } from '../../../config/StorageKeys';
import { cacheDefaultHouse } from '../../../core/houseCache';
import { popToAndPushActionByRoot } from '../../../core/navigation/navigation';
import { resetDisplaySettings } from '../../../core/settings';
import { StorageUtil } from '../../../core/storage';
import { clearToken, getWholeToken } from '../../../core/tokens';
import { unheard } from '../../../net/client';
import { request } from '../../../store/hooks';
import { type AppDispatch, endSession } from '../../../store/state';
import { clearLoginAreaInfo, clearLoginPassword, clearLoginUserConfigInfo } from './loginMemory';
import { dropPush, hasPush } from './pushRegistration';

/**
 * Ends the session on this phone; the form keeps account, method and phone area for the next sign-in.
 * Never fails, so whoever waits for it always gets to the sign-in screen.
 */
export async function logoutClearInfo(dispatch: AppDispatch): Promise<void> {
  // What is in memory goes first: a screen that is still there would store its house once more.
  const tokens = clearToken();
  dispatch(endSession());
  resetDisplaySettings();
  // Without a network this may take long; the next start tries again.
  void dropPush().catch(() => {});
  await Promise.allSettled([
    tokens,
    cacheDefaultHouse(),
    clearLoginPassword(),
    clearLoginAreaInfo(),
    clearLoginUserConfigInfo(),
  ]);
}

/** Signs out here in any case; the service ends its token if it can be reached. */
export async function logoutApp(dispatch: AppDispatch): Promise<void> {
  await request(dispatch, EffectActions.REQUEST_LOGOUT, unheard);
  await logoutClearInfo(dispatch);
  popToAndPushActionByRoot('Root', 'LoginPage');
}

/** What former sessions and versions may have left behind. */
export async function dropLeftovers(): Promise<void> {
  await clearLoginPassword();
  // An iPhone keeps its secure store when the app is deleted: whoever installs it anew must sign in.
  if (!(await StorageUtil.hasDataAsync(StorageKeys.DATA_CENTER_KEY))) await clearToken();
  if (!(await getWholeToken()) && (await hasPush())) await dropPush();
}
