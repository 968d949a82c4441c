import { buildSettings } from '../../../config/buildSettings';
import { EffectActions } from '../../../config/EffectActions';
import { LoginMethodType, TemperatureUnitType } from '../../../config/enums';
import type { CachedHouse } from '../../../core/houseCache';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import {
  getToken,
  setGlobal24HourMode,
  setGlobalDateDisplayType,
  setGlobalDateFormatType,
  setGlobalDecimalPointType,
  setGlobalTemperaturnUnit,
} from '../../../core/settings';
import { clearTokenTemp, saveTokenTemp, saveTokenToStorageAndGlobal } from '../../../core/tokens';
import { toRecord } from '../../../core/values/json';
import { silent, unheard } from '../../../net/client';
import { type FailureHooks, failure, type Result } from '../../../store/effects';
import { request } from '../../../store/hooks';
import type { AppDispatch } from '../../../store/state';
import type { HumanPass } from '../../cloud/human-check/humanCheck';
import { changeCurrentHouse } from '../../house/currentHouse';
import type { PhoneArea } from '../../places/model';
import { fetchUserInfo, fetchUserPreferences } from '../api/profile';
import type { LoginUser, UserPreferences } from '../model';
import { updateUser } from '../slice';
import { checkAndUpdateDCKey } from './dataCenter';
import { getLoginUserConfigInfo, saveLoginInfoToStorage, saveLoginUserConfigInfo } from './loginMemory';
import { updatePushSn } from './pushRegistration';
import { logoutClearInfo } from './signOut';

/** Values are shown from now on as the user likes them; whatever is missing or unknown changes nothing. */
function applyUserPreferences(preferences: { [Name in keyof UserPreferences]?: unknown }): void {
  const { tempUnit, dateDisplayType, dateFormatType, is24Hour, decimalPointType } = preferences;
  const { key: unitKey } = toRecord(tempUnit);
  setGlobalTemperaturnUnit(Object.values(TemperatureUnitType).find(({ key }) => key === unitKey));
  setGlobalDateDisplayType(dateDisplayType);
  setGlobalDateFormatType(dateFormatType);
  if (typeof is24Hour === 'boolean') setGlobal24HourMode(is24Hour);
  setGlobalDecimalPointType(decimalPointType);
}

/** At the start of the app, before the service has answered. */
export const applyStoredPreferences = async (): Promise<void> =>
  applyUserPreferences(await getLoginUserConfigInfo());

interface Session extends FailureHooks {
  dispatch: AppDispatch;
  /** Loads the house list into the store. */
  loadHouses(hooks: FailureHooks): Promise<Result<CachedHouse[]>>;
}

/** Settings, user and houses of whoever holds the token; answers with the houses. */
export async function loadAccount({
  dispatch,
  loadHouses,
  ...hooks
}: Session): Promise<Result<CachedHouse[]>> {
  const token = getToken();
  // An answer that comes after the session must not reach the next one.
  const isOver = () => getToken() !== token;
  void request(dispatch, EffectActions.REQUEST_SEND_APP_VERSION, silent);
  void request(dispatch, EffectActions.REQUEST_SEND_LANGUAGE, silent);

  // Asked without the runner: a page that asks for the same meanwhile must not end the loading.
  const [preferences, user] = await Promise.all([fetchUserPreferences(hooks), fetchUserInfo(hooks)]);
  if (!preferences.isSuccess || !user.isSuccess || isOver()) return failure();
  applyUserPreferences(preferences.data);
  await saveLoginUserConfigInfo(preferences.data);
  dispatch(updateUser(user.data));
  // Only now: houses bear dates, written as the user likes them.
  return loadHouses(hooks);
}

export interface SignInForm {
  loginMode: LoginMethodType;
  /** As typed; a phone number stands without its prefix. */
  account: string;
  phoneArea?: PhoneArea | null;
  password: string;
  /** Code of the country that the data centre was chosen by. */
  dataCenterAreaCode?: string;
  awscInfo?: HumanPass | null;
}
export type SignInResult =
  | { isSuccess: true }
  /** `isToOpenAwsc`: the service wants to see a human first. */
  | { isSuccess: false; isToOpenAwsc: boolean };

/** From the form to a session with its data; a step that fails leaves no session behind. */
export async function signIn(form: SignInForm, session: Session): Promise<SignInResult> {
  const { dispatch, loadHouses: _, ...hooks } = session;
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

  const enter = async () => {
    await checkAndUpdateDCKey(dispatch, token.data.mdc);
    await saveTokenToStorageAndGlobal(token.data);
    void updatePushSn();
    const [agreement, account] = await Promise.all([
      request(dispatch, EffectActions.REQUEST_UPDATE_AGREED_PROTOCOL, hooks),
      loadAccount(session),
    ]);
    return agreement.isSuccess ? account : failure();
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

  const [first] = houses.data;
  changeCurrentHouse({ dispatch, houseId: first?.houseId ?? null, houseName: first?.houseName ?? null });
  await saveLoginInfoToStorage({ loginMode, account: account.trim(), areaCode }).catch(() => {});
  return { isSuccess: true };
}

/**
 * Local connections run under a shared account where the build names one: its id, or null. Its token is a
 * temporary one, which the sign-in screen drops when it comes back.
 */
export async function signInForLocalMode(dispatch: AppDispatch): Promise<LoginUser['id']> {
  const { localModeUsername: username, localModePassword: password } = buildSettings;
  if (!username || !password) return null;
  const { identityType } = LoginMethodType.EMAIL;
  const account = { identityType, username, password, isShowLoading: false, ...unheard };
  const token = await request(dispatch, EffectActions.REQUEST_TOKEN, account);
  if (!token.isSuccess) return null;
  await checkAndUpdateDCKey(dispatch, token.data.mdc);
  await saveTokenTemp(token.data);
  const user = await request(dispatch, EffectActions.REQUEST_LOGIN_USER_INFO, unheard);
  if (user.isSuccess) return user.data.id;
  await clearTokenTemp();
  return null;
}
