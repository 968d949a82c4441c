import { LoginMethodType } from '@/config/enums';
import { getHistoryChoiceKey, getReplacementKey, StorageKeys } from '@/config/StorageKeys';
import { secureStorage } from '@/core/phone/secureStorage';
import { readStored, StorageUtil } from '@/core/storage';
import { type JsonRecord, parseJson, toId, toNumber, toRecord, toText } from '@/core/values/json';
import type { PhoneArea } from '@/domain/places/model';
import type { Contact, LoginUser, UserPreferences } from '../model';

// Data about the user that stay on the phone between two sign-ins, apart from the token.

export interface LoginInfo {
  loginMode: LoginMethodType;
  /** Phone numbers come without their prefix. */
  account: string;
  areaCode?: PhoneArea | null;
}

/** The sign-in of somebody who has confirmed this contact. */
export const toLoginInfo = ({ isEmailInput, account, phonePrefix }: Contact): LoginInfo => ({
  loginMode: isEmailInput ? LoginMethodType.EMAIL : LoginMethodType.PHONE,
  account,
  areaCode: isEmailInput ? null : { phonePrefix },
});

export async function saveLoginInfoToStorage({ loginMode, account, areaCode }: LoginInfo): Promise<void> {
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_ACCOUNT, account);
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_TYPE, loginMode);
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_PHONEPREFIX, areaCode);
}

function readPhoneArea(stored: unknown): PhoneArea | null {
  const area = toRecord(stored);
  const text = (name: keyof PhoneArea) => toText(area[name]) ?? undefined;
  if (!text('phonePrefix')) return null;
  return { areaCode: text('areaCode'), areaName: text('areaName'), phonePrefix: text('phonePrefix') };
}

export async function queryLoginInfo(): Promise<LoginInfo> {
  const method = await readStored(StorageKeys.LOGIN_INFO_TYPE, (stored) => toRecord(stored)['key']);
  return {
    loginMode: Object.values(LoginMethodType).find(({ key }) => key === method) ?? LoginMethodType.PHONE,
    account: (await readStored(StorageKeys.LOGIN_INFO_ACCOUNT, toText)) ?? '',
    areaCode: await readStored(StorageKeys.LOGIN_INFO_PHONEPREFIX, readPhoneArea),
  };
}

/** Follows a new address, number or name, if people have signed in with the former one. */
export async function renameLogin(change: Partial<LoginUser>): Promise<void> {
  const known = await queryLoginInfo();
  const account = known.account && change[known.loginMode.key];
  if (!account || account === known.account) return;
  const { phoneAreaCode: phonePrefix } = change;
  await saveLoginInfoToStorage({
    ...known,
    account,
    areaCode: phonePrefix ? { phonePrefix } : known.areaCode,
  });
}

/** Removes everything about an account that has been cancelled, including the names of its devices. */
export async function clearLoginAccount(userId: string | number | null): Promise<void> {
  // Their keys contain all names with which people have ever signed in.
  await StorageUtil.removeAllBeginningWith(StorageKeys.IS_NEED_SHOW_SYSTEM_LAYOUT_GUIDE);
  await StorageUtil.removeRangeAsync([
    StorageKeys.LOGIN_INFO_ACCOUNT,
    StorageKeys.LOGIN_INFO_PHONEPREFIX,
    StorageKeys.DEVICE_FIRMWARE_VERSION_SHOW_LIST,
    StorageKeys.LINK_ORDERS,
  ]);
  if (!userId) return;
  await StorageUtil.removeAllBeginningWith(getReplacementKey(userId));
  await StorageUtil.removeAllBeginningWith(getHistoryChoiceKey(userId));
}

/** Removes the password that former versions stored. */
export async function clearLoginPassword(): Promise<void> {
  await secureStorage.remove(StorageKeys.LOGIN_INFO_PASSWORD);
  await StorageUtil.removeDataAsync(StorageKeys.LOGIN_INFO_PASSWORD);
}

/** A change that ends the session, and may have arrived by now. */
export interface SessionEnd {
  /** What to say if the service then ends the session. */
  text: string;
  sentAt: number;
  /** Whose account it ends, too. */
  cancelledId?: LoginUser['id'];
  identityType?: number;
  identifier?: string;
}
/** Save it before sending: the answer may never come, and people would take their own change for somebody else's. */
export const saveSessionEnd = (end?: SessionEnd | null): Promise<void> =>
  StorageUtil.saveDataAsync(StorageKeys.SESSION_END, end ?? undefined);
/** Null if nothing has been sent that ends the session, or if it has been refused. */
export const getSessionEnd = (): Promise<SessionEnd | null> =>
  readStored(StorageKeys.SESSION_END, (stored) => {
    const { text, sentAt, cancelledId, identityType, identifier } = toRecord(stored);
    if (stored === null) return null;
    return {
      text: toText(text) ?? '',
      sentAt: toNumber(sentAt) ?? 0,
      cancelledId: toId(cancelledId),
      identityType: toNumber(identityType) ?? undefined,
      identifier: toText(identifier) ?? undefined,
    };
  });

/** Code of the country used at the last sign-in. */
export const saveLoginAreaInfo = (code = ''): Promise<void> =>
  StorageUtil.saveDataAsync(StorageKeys.LOGIN_AREA_INFO, code);
export const getLoginAreaInfo = (): Promise<string | null> => readStored(StorageKeys.LOGIN_AREA_INFO, toText);
export const clearLoginAreaInfo = (): Promise<void> => saveLoginAreaInfo();

/** Stored as text that contains the JSON of the record. */
export const saveLoginUserConfigInfo = (preferences?: UserPreferences): Promise<void> =>
  StorageUtil.saveDataAsync(
    StorageKeys.LOGIN_USER_CONFIG_INFO,
    preferences ? JSON.stringify(preferences) : '',
  );
export const getLoginUserConfigInfo = (): Promise<JsonRecord> =>
  readStored(StorageKeys.LOGIN_USER_CONFIG_INFO, (stored) => toRecord(parseJson(stored)));
export const clearLoginUserConfigInfo = (): Promise<void> => saveLoginUserConfigInfo();
