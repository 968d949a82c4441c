import { EffectActions } from '@/config/EffectActions';
import { StorageKeys } from '@/config/StorageKeys';
import { cacheDefaultHouse } from '@/core/houseCache';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { currentRouteNameRef, goBackByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { getToken, resetDisplaySettings } from '@/core/settings';
import { StorageUtil } from '@/core/storage';
import { clearToken, getWholeToken } from '@/core/tokens';
import { forgetSentHouses, getSentHouses } from '@/domain/house/editing/sentHouses';
import { getNetToken, isLeftToPage, withoutAnyReaction } from '@/net/client';
import { tryLater } from '@/net/reachability';
import { request } from '@/store/hooks';
import { type AppDispatch, endSession } from '@/store/state';
import { wait } from '@/store/waits';
import { fetchUserInfo } from '../api/profile';
import type { LoginUser } from '../model';
import { accountCancelled } from '../slice';
import {
  clearLoginAccount,
  clearLoginAreaInfo,
  clearLoginPassword,
  clearLoginUserConfigInfo,
  saveSessionEnd,
} from './loginMemory';
import { dropPush, hasPush } from './pushRegistration';

/**
 * Ends the session on this phone. Account, sign-in method and phone prefix stay for the next sign-in. Never
 * fails, so callers can always go on to the sign-in screen.
 */
export async function logoutClearInfo(dispatch: AppDispatch): Promise<void> {
  // Clear the memory first: a screen that is still open could store its house again.
  const tokens = clearToken();
  dispatch(endSession());
  resetDisplaySettings();
  // Not awaited: it may take long without a network, and the next start tries again.
  void dropPush().catch(() => {});
  await Promise.allSettled([
    tokens,
    cacheDefaultHouse(),
    StorageUtil.removeDataAsync(StorageKeys.CONNECTING_DEVICES),
    clearLoginPassword(),
    clearLoginAreaInfo(),
    clearLoginUserConfigInfo(),
    saveSessionEnd(),
  ]);
}

/** Ends the session of an account that no longer exists, and removes its data from the phone. */
export async function leaveCancelledAccount(dispatch: AppDispatch, userId: LoginUser['id']): Promise<void> {
  dispatch(accountCancelled(userId));
  await forgetSentHouses(await getSentHouses(userId));
  await logoutClearInfo(dispatch);
  await clearLoginAccount(userId).catch(() => {});
}

/** Screens that use the token of a verification code. */
const WITH_CODE = ['RegisterPasswordPage', 'ResetPasswordPage'];
/** Takes people back to where they get another verification code, if theirs is needed here and no longer valid. */
export function askForAnotherCode(): boolean {
  if (getToken() || !WITH_CODE.includes(currentRouteNameRef.current)) return false;
  HudUtil.showToastLong(i18nt('own_code_used'));
  goBackByRoot();
  return true;
}

/** Signs out on this phone in any case. The service revokes the token if it can be reached. */
export async function logoutApp(dispatch: AppDispatch): Promise<void> {
  await wait(() => request(dispatch, EffectActions.REQUEST_LOGOUT, withoutAnyReaction));
  await logoutClearInfo(dispatch);
  popToAndPushActionByRoot('Root', 'LoginPage');
}

/** Asks the service whether it refuses the token. Null: it does not answer. If `isTold`, a refused one ends the session. */
export async function checkIsRefused({ isTold }: { isTold: boolean }): Promise<boolean | null> {
  let isRefused = false;
  const answer = await fetchUserInfo({
    errorHandler(status) {
      isRefused = !isLeftToPage(status);
      return !isRefused || !isTold;
    },
  });
  return isRefused || (answer.isSuccess ? false : null);
}

/**
 * Finds out whether the user's own change, whose answer got lost, has ended this session. If the service does not
 * answer, it returns null and goes on asking: otherwise somebody else's later change would be told as the user's own.
 */
export async function checkHasEnded(attempts = 0): Promise<boolean | null> {
  // People have left a recovery, and its token with it: any answer would be about another one, or about none.
  if (!(await getNetToken())) return null;
  // The caller ends the session. If it is known only later, the HTTP client does.
  const hasEnded = await checkIsRefused({ isTold: attempts > 0 });
  if (hasEnded === null) tryLater(attempts, () => void checkHasEnded(attempts + 1));
  if (hasEnded === false) await saveSessionEnd();
  return hasEnded;
}

/** Removes data that former sessions and versions may have left behind. */
export async function dropLeftovers(): Promise<void> {
  await clearLoginPassword();
  // iPhones keep the secure store when an app is deleted. After a new installation people must sign in again.
  if (!(await StorageUtil.hasDataAsync(StorageKeys.DATA_CENTER_KEY))) await clearToken();
  if (!(await getWholeToken()) && (await hasPush())) await dropPush();
}
