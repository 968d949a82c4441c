import { StorageKeys } from '../config/StorageKeys';
import { secureStorage } from './phone/secureStorage';
import { setGlobalToken } from './settings';
import { readStored, StorageUtil } from './storage';
import { isYes, toText } from './values/json';

export interface AppToken {
  accessToken: string;
  tokenType: string;
}

const { ACCESS_TOKEN, ACCESS_TOKEN_NO_TYPE, ACCESS_TOKEN_TEMP, ACCESS_TOKEN_NO_TYPE_TEMP } = StorageKeys;
const ALL_KEYS = [ACCESS_TOKEN, ACCESS_TOKEN_NO_TYPE, ACCESS_TOKEN_TEMP, ACCESS_TOKEN_NO_TYPE_TEMP];

export const createAppToken = ({ accessToken, tokenType }: AppToken): string => `${tokenType} ${accessToken}`;

/** The mark that there is nothing left to move. */
export const TOKENS_MOVED = 'areTokensMoved';

/** Former versions kept tokens in the plain store: they move over once, before anything reads them. */
export async function moveTokensToSecureStorage(): Promise<void> {
  if (await readStored(TOKENS_MOVED, isYes)) return;
  for (const key of ALL_KEYS) {
    const token = await readStored(key, toText);
    if (token && !(await secureStorage.load(key))) await secureStorage.save(key, token);
    await StorageUtil.removeDataAsync(key);
  }
  await StorageUtil.saveDataAsync(TOKENS_MOVED, true);
}

export async function saveTokenToStorageAndGlobal(token: AppToken): Promise<void> {
  setGlobalToken(createAppToken(token));
  await secureStorage.save(ACCESS_TOKEN_NO_TYPE, token.accessToken);
  await secureStorage.save(ACCESS_TOKEN, createAppToken(token));
}

/** For flows that own a token before a full sign-in: registration, recovery. */
export async function saveTokenTemp(token: AppToken): Promise<void> {
  await secureStorage.save(ACCESS_TOKEN_NO_TYPE_TEMP, token.accessToken);
  await secureStorage.save(ACCESS_TOKEN_TEMP, createAppToken(token));
}

export const getWholeToken = (): Promise<string | null> => secureStorage.load(ACCESS_TOKEN);
export const getAccessToken = (): Promise<string | null> => secureStorage.load(ACCESS_TOKEN_NO_TYPE);
export const getWholeTokenTemp = (): Promise<string | null> => secureStorage.load(ACCESS_TOKEN_TEMP);

const removeAll = async (keys: string[]): Promise<void> => {
  await Promise.all(keys.map(secureStorage.remove));
};

/** Takes a temporary token along: requests would fall back on it, perhaps on another account's. */
export function clearToken(): Promise<void> {
  setGlobalToken(null);
  return removeAll(ALL_KEYS);
}

export const clearTokenTemp = (): Promise<void> => removeAll([ACCESS_TOKEN_NO_TYPE_TEMP, ACCESS_TOKEN_TEMP]);
