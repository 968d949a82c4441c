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
  getSessionEnd,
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

/** Ends the session of an account that no longer exists, and removes its data from the phone. */
export async function leaveCancelledAccount(dispatch: AppDispatch, userId: LoginUser['id']): Promise<void> {
  dispatch(accountCancelled(userId));
  await forgetSentHouses(await getSentHouses(userId));
  await logoutClearInfo(dispatch);
  await clearLoginAccount(userId).catch(() => {});
}

/**
 * What to say if the service has ended the session: people's own change may have done it, or somebody else. An account
 * is only called cancelled once the service does not know it any more.
 */
export async function explainSessionEnd(): Promise<Pick<SessionEnd, 'text' | 'cancelledId'>> {
  const changedByOthers = { text: i18nt('relogin_tips_1') };
  const own = await getSessionEnd();
  if (!own?.cancelledId) return own ?? changedByOthers;
  const { identityType = 0, identifier = '' } = own;
  const asked = { identityType, identifier, timeout: 5000 };
  const answer = await checkAccountMdcExit({ ...asked, ...withoutAnyReaction });
  if (answer.isSuccess && answer.data) return changedByOthers;
  return toRecord(answer.data)['code'] === 'ACCOUNT_NOT_EXIST' ? own : { text: i18nt('own_answer_lost') };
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

/** Whether the service refuses the token. The HTTP client then reacts, if people still wait. Null: no answer. */
export async function checkIsRefused(waiting: AbortSignal, timeout?: number): Promise<boolean | null> {
  let isRefused = false;
  const answer = await fetchUserInfo({
    timeout,
    errorHandler(status) {
      isRefused = !isLeftToPage(status);
      return !isRefused || waiting.aborted;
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
