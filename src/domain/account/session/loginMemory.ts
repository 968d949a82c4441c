import { LoginMethodType } from '../../../config/enums';
import { StorageKeys } from '../../../config/StorageKeys';
import { secureStorage } from '../../../core/phone/secureStorage';
import { loadOr, StorageUtil } from '../../../core/storage';
import type { PhoneArea } from '../../places/model';
import type { UserPreferences } from '../model';

// What the phone remembers of its user from one sign-in to the next, apart from the token.

export interface LoginInfo {
  loginMode: LoginMethodType;
  /** A phone number stands without its prefix. */
  account: string;
  areaCode?: PhoneArea | null;
}

export async function saveLoginInfoToStorage({ loginMode, account, areaCode }: LoginInfo): Promise<void> {
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_ACCOUNT, account);
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_TYPE, loginMode);
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_PHONEPREFIX, areaCode);
}

export async function queryLoginInfo(): Promise<LoginInfo> {
  const stored = await loadOr<Partial<LoginMethodType>>(StorageKeys.LOGIN_INFO_TYPE, {});
  return {
    loginMode: Object.values(LoginMethodType).find(({ key }) => key === stored.key) ?? LoginMethodType.PHONE,
    account: await loadOr(StorageKeys.LOGIN_INFO_ACCOUNT, ''),
    areaCode: await loadOr<PhoneArea | null>(StorageKeys.LOGIN_INFO_PHONEPREFIX, null),
  };
}

/** For accounts that nobody will sign in to again. */
export const clearLoginAccount = (): Promise<void> =>
  StorageUtil.removeDataAsync(StorageKeys.LOGIN_INFO_ACCOUNT);

/** Former versions kept the password. */
export async function clearLoginPassword(): Promise<void> {
  await secureStorage.remove(StorageKeys.LOGIN_INFO_PASSWORD);
  await StorageUtil.removeDataAsync(StorageKeys.LOGIN_INFO_PASSWORD);
}

/** Code of the country that the last sign-in went to. */
export const saveLoginAreaInfo = (code = ''): Promise<void> =>
  StorageUtil.saveDataAsync(StorageKeys.LOGIN_AREA_INFO, code);
export const getLoginAreaInfo = (): Promise<string> => loadOr(StorageKeys.LOGIN_AREA_INFO, '');
export const clearLoginAreaInfo = (): Promise<void> => saveLoginAreaInfo();

/** Stored as a text that holds the record's JSON. */
export const saveLoginUserConfigInfo = (preferences?: UserPreferences): Promise<void> =>
  StorageUtil.saveDataAsync(
    StorageKeys.LOGIN_USER_CONFIG_INFO,
    preferences ? JSON.stringify(preferences) : '',
  );
export async function getLoginUserConfigInfo(): Promise<UserPreferences | null> {
  try {
    return JSON.parse(await loadOr(StorageKeys.LOGIN_USER_CONFIG_INFO, ''));
  } catch {
    return null;
  }
}
export const clearLoginUserConfigInfo = (): Promise<void> => saveLoginUserConfigInfo();
