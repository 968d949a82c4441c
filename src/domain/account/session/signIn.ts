import { buildSettings } from '@/config/buildSettings';
import { EffectActions } from '@/config/EffectActions';
import { LoginMethodType } from '@/config/enums';
import { getElapsed } from '@/core/clock';
import type { CachedHouse } from '@/core/houseCache';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { getSession } from '@/core/session';
import { getToken } from '@/core/settings';
import { clearTokenTemp, createAppToken, saveTokenTemp, saveTokenToStorageAndGlobal } from '@/core/tokens';
import type { HumanPass } from '@/domain/cloud/human-check/humanCheck';
import { changeCurrentHouse } from '@/domain/house/current/currentHouse';
import type { PhoneArea } from '@/domain/places/model';
import { silent, withoutAnyReaction } from '@/net/client';
import { type FailureHooks, failure, type Result } from '@/store/effects';
import { request } from '@/store/hooks';
import { whileWaiting } from '@/store/lateWrites';
import type { AppDispatch } from '@/store/state';
import { fetchUserInfo, fetchUserPreferences } from '../api/profile';
import { revokeToken } from '../api/session';
import type { LoginUser } from '../model';
import { applyPreferences } from '../preferences';
import { markUserLoaded, updateUser } from '../slice';
import { checkAndUpdateDCKey } from './dataCenter';
import {
  getSessionEnd,
  saveLoginAreaInfo,
  saveLoginInfoToStorage,
  saveLoginUserConfigInfo,
  saveSessionEnd,
} from './loginMemory';
import { updatePushSn } from './pushRegistration';
import { logoutClearInfo } from './signOut';

interface Session extends FailureHooks {
  dispatch: AppDispatch;
  /** Loads the houses into the store. */
  loadHouses(hooks: FailureHooks): Promise<Result<CachedHouse[]>>;
}

/** For so long, the network may still deliver what the phone has given up. */
const LATEST_ARRIVAL_MS = 120_000;

/** Loads settings, user and houses of the signed-in account. Returns the houses. */
export async function loadAccount({
  dispatch,
  loadHouses,
  ...hooks
}: Session): Promise<Result<CachedHouse[]>> {
  void request(dispatch, EffectActions.REQUEST_SEND_APP_VERSION, silent);
  void request(dispatch, EffectActions.REQUEST_SEND_LANGUAGE, silent);

  // Called directly instead of through the runner: there, a page with the same request would cancel this one.
  const [preferences, user] = await Promise.all([fetchUserPreferences(hooks), fetchUserInfo(hooks)]);
  if (!preferences.isSuccess || !user.isSuccess) return failure();
  applyPreferences(preferences.data);
  await saveLoginUserConfigInfo(preferences.data);
  // What was sent shortly before the start may still arrive, and end this session.
  const end = await getSessionEnd();
  if (end && getElapsed(end.sentAt) > LATEST_ARRIVAL_MS) await saveSessionEnd();
  dispatch(updateUser(user.data));
  // Last, because the dates of houses are formatted by the user's settings.
  const houses = await loadHouses(hooks);
  if (houses.isSuccess) dispatch(markUserLoaded());
  return houses;
}

export interface SignInForm {
  loginMode: LoginMethodType;
  /** As typed. Phone numbers come without their prefix. */
  account: string;
  phoneArea?: PhoneArea | null;
  password: string;
  /** Code of the country that was chosen for the data centre. */
  dataCenterAreaCode?: string;
  awscInfo?: HumanPass | null;
}
export type SignInResult =
  | { isSuccess: true }
  /** `isToOpenAwsc`: the service requires a human check first. */
  | { isSuccess: false; isToOpenAwsc: boolean };

/**
 * Signs in and loads the account's data. If a step fails, no session remains. Nor does one if people have stopped
 * waiting: somebody else may be about to sign in.
 */
export async function signIn(
  form: SignInForm,
  session: Session,
  waiting?: AbortSignal,
): Promise<SignInResult> {
  const { dispatch, loadHouses: _, ...given } = session;
  const hooks = whileWaiting(waiting, given);
  const { loginMode, account, phoneArea, password, dataCenterAreaCode, awscInfo } = form;
  const areaCode = loginMode.key === LoginMethodType.PHONE.key ? phoneArea : null;
  const phonePrefix = areaCode?.phonePrefix ?? '';
  let isToOpenAwsc = false;
  const token = await request(dispatch, EffectActions.REQUEST_TOKEN_FOR_C, {
    identityType: loginMode.identityType,
    username: phonePrefix + account.trim(),
    password,
    phoneAreaCode: phonePrefix,
    dataCenterAreaCode,
    awscInfo,
    ...hooks,
    errorHandler(status, code) {
      isToOpenAwsc = status === 412 && code === 'AUTH_SLIDE_ERROR';
      return isToOpenAwsc || hooks.errorHandler?.(status, code);
    },
  });
  if (!token.isSuccess) return { isSuccess: false, isToOpenAwsc };
  const giveBack = () => {
    void revokeToken(token.data);
    if (getToken() === createAppToken(token.data)) void logoutClearInfo(dispatch);
  };
  if (waiting?.aborted) {
    giveBack();
    return { isSuccess: false, isToOpenAwsc };
  }
  waiting?.addEventListener('abort', giveBack);

  const enter = async () => {
    await saveLoginAreaInfo(dataCenterAreaCode);
    // What was sent in a former session explains nothing in the new one.
    await saveSessionEnd();
    await checkAndUpdateDCKey(dispatch, token.data.mdc);
    await saveTokenToStorageAndGlobal(token.data);
    void updatePushSn();
    const loaded = Promise.all([
      request(dispatch, EffectActions.REQUEST_UPDATE_AGREED_PROTOCOL, hooks),
      loadAccount(session),
    ]);
    // If the service refuses the new token, the session ends, and its requests answer no more.
    const ended = new Promise<null>((end) => getSession().addEventListener('abort', () => end(null)));
    const [agreement, account] = (await Promise.race([loaded, ended])) ?? [];
    return agreement?.isSuccess && account ? account : failure();
  };
  const houses = await enter().catch((error) => {
    // The phone could not store the session.
    HudUtil.showToast(i18nt('errorutils_0'));
    return failure(error);
  });
  if (!houses.isSuccess) {
    await logoutClearInfo(dispatch);
    return { isSuccess: false, isToOpenAwsc: false };
  }

  waiting?.removeEventListener('abort', giveBack);
  const [first] = houses.data;
  changeCurrentHouse({ dispatch, houseId: first?.houseId ?? null, houseName: first?.houseName ?? null });
  await saveLoginInfoToStorage({ loginMode, account: account.trim(), areaCode });
  return { isSuccess: true };
}

/**
 * Signs in for a local connection, with a shared account if the build has one. Returns its id, or null. The
 * token is temporary; the sign-in screen removes it when people come back.
 */
export async function signInForLocalMode(
  dispatch: AppDispatch,
  waiting?: AbortSignal,
): Promise<LoginUser['id']> {
  const { localModeUsername: username, localModePassword: password } = buildSettings;
  if (!username || !password) return null;
  const { identityType } = LoginMethodType.EMAIL;
  const account = { identityType, username, password, isShowLoading: false, ...withoutAnyReaction };
  const token = await request(dispatch, EffectActions.REQUEST_TOKEN, account);
  // Whoever has stopped waiting may have signed in meanwhile, to another data centre.
  if (!token.isSuccess || waiting?.aborted) return null;
  await checkAndUpdateDCKey(dispatch, token.data.mdc);
  await saveTokenTemp(token.data);
  const user = await request(dispatch, EffectActions.REQUEST_LOGIN_USER_INFO, withoutAnyReaction);
  if (user.isSuccess) return user.data.id;
  await clearTokenTemp();
  return null;
}
