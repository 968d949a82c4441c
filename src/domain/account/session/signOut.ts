import { EffectActions } from '@/config/EffectActions';
import { StorageKeys } from '@/config/StorageKeys';
import { cacheDefaultHouse } from '@/core/houseCache';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { currentRouteNameRef, goBackByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { getToken, resetDisplaySettings } from '@/core/settings';
import { StorageUtil } from '@/core/storage';
import { clearToken, getWholeToken } from '@/core/tokens';
import { toRecord } from '@/core/values/json';
import { forgetSentHouses, getSentHouses } from '@/domain/house/editing/sentHouses';
import { isLeftToPage, withoutAnyReaction } from '@/net/client';
import { request } from '@/store/hooks';
import { type AppDispatch, endSession } from '@/store/state';
import { wait } from '@/store/waits';
import { fetchUserInfo } from '../api/profile';
import { checkAccountMdcExit } from '../api/session';
import type { LoginUser } from '../model';
import { accountCancelled } from '../slice';
import {
  clearLoginAccount,
  clearLoginAreaInfo,
  clearLoginPassword,
  clearLoginUserConfigInfo,
  type SessionEnd,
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

/** Removes the data of an account that no longer exists, once its session has ended. */
export async function forgetCancelledAccount(dispatch: AppDispatch, userId: LoginUser['id']): Promise<void> {
  dispatch(accountCancelled(userId));
  await forgetSentHouses(await getSentHouses(userId));
  await clearLoginAccount(userId).catch(() => {});
}

/** Returns what to say if the service has ended a session after people's own change. It may have had another reason. */
export async function explainEnd(
  dispatch: AppDispatch,
  { text, cancelledId = null, identityType = 0, identifier = '' }: SessionEnd,
): Promise<string> {
  if (!identifier) return text;
  const asked = { identityType, identifier, timeout: 5000 };
  const answer = await checkAccountMdcExit({ ...asked, ...withoutAnyReaction });
  if (answer.isSuccess) return i18nt('relogin_tips_1');
  if (toRecord(answer.data)['code'] !== 'ACCOUNT_NOT_EXIST') return i18nt('own_answer_lost');
  await forgetCancelledAccount(dispatch, cancelledId);
  return text;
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

/**
 * Asks the service whether it refuses the token. Null: it does not answer. A refused session ends; a recovery goes on by
 * itself.
 */
export async function checkIsRefused(): Promise<boolean | null> {
  let isRefused = false;
  const answer = await fetchUserInfo({
    errorHandler(status) {
      isRefused = !isLeftToPage(status);
      return !isRefused || !getToken();
    },
  });
  return isRefused || (answer.isSuccess ? false : null);
}

/** Removes data that former sessions and versions may have left behind. */
export async function dropLeftovers(): Promise<void> {
  await clearLoginPassword();
  // iPhones keep the secure store when an app is deleted. After a new installation people must sign in again.
  if (!(await StorageUtil.hasDataAsync(StorageKeys.DATA_CENTER_KEY))) await clearToken();
  if (!(await getWholeToken()) && (await hasPush())) await dropPush();
}
