import { StorageKeys } from '@/config/StorageKeys';
import { secureStorage } from './phone/secureStorage';
import { setGlobalToken } from './settings';
import { readStored, StorageUtil } from './storage';
import { toText } from './values/json';

export interface AppToken {
  accessToken: string;
  tokenType: string;
}

const { ACCESS_TOKEN, ACCESS_TOKEN_NO_TYPE, ACCESS_TOKEN_TEMP, ACCESS_TOKEN_NO_TYPE_TEMP } = StorageKeys;
export const TOKEN_KEYS = [ACCESS_TOKEN, ACCESS_TOKEN_NO_TYPE, ACCESS_TOKEN_TEMP, ACCESS_TOKEN_NO_TYPE_TEMP];

/** Tokens for which the phone had no room. They last until the app is closed. */
const unstored = new Map<string, string>();
async function save(key: string, token: string): Promise<void> {
  unstored.delete(key);
  await secureStorage.save(key, token).catch(() => {
    unstored.set(key, token);
    // The next start must not find the token of an earlier session.
    return secureStorage.remove(key);
  });
}
/** Android's keystore may lose the key to what it holds: such a token counts as none. */
const load = async (key: string): Promise<string | null> =>
  unstored.get(key) ?? (await secureStorage.load(key).catch(() => null));

export const createAppToken = ({ accessToken, tokenType }: AppToken): string => `${tokenType} ${accessToken}`;

/**
 * Moves tokens of former versions from the plain store into the secure one, before they are read. They replace those
 * that are there: people may have gone back to such a version, and signed in again.
 */
export async function moveTokensToSecureStorage(): Promise<void> {
  for (const key of TOKEN_KEYS) {
    const token = await readStored(key, toText);
    if (!token) continue;
    await save(key, token);
    // What the secure store refuses stays where it was for the next start.
    if (!unstored.has(key)) await StorageUtil.removeDataAsync(key);
  }
}

export async function saveTokenToStorageAndGlobal(token: AppToken): Promise<void> {
  setGlobalToken(createAppToken(token));
  await save(ACCESS_TOKEN_NO_TYPE, token.accessToken);
  await save(ACCESS_TOKEN, createAppToken(token));
}

/** Stores a token for flows without a full sign-in, such as registration. */
export async function saveTokenTemp(token: AppToken): Promise<void> {
  await save(ACCESS_TOKEN_NO_TYPE_TEMP, token.accessToken);
  await save(ACCESS_TOKEN_TEMP, createAppToken(token));
}

export const getWholeToken = (): Promise<string | null> => load(ACCESS_TOKEN);
export const getAccessToken = (): Promise<string | null> => load(ACCESS_TOKEN_NO_TYPE);
export const getWholeTokenTemp = (): Promise<string | null> => load(ACCESS_TOKEN_TEMP);

const removeAll = async (keys: string[]): Promise<void> => {
  for (const key of keys) unstored.delete(key);
  const plain = StorageUtil.removeRangeAsync(keys).catch(() => {});
  await Promise.all([plain, ...keys.map(secureStorage.remove)]);
};

/** Also deletes the temporary token, which requests would otherwise fall back on. */
export function clearToken(): Promise<void> {
  setGlobalToken(null);
  return removeAll(TOKEN_KEYS);
}

export const clearTokenTemp = (): Promise<void> => removeAll([ACCESS_TOKEN_NO_TYPE_TEMP, ACCESS_TOKEN_TEMP]);
