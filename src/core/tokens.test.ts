import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '@/config/StorageKeys';
import { secureStorage } from './phone/secureStorage';
import { getToken } from './settings';
import {
  clearToken,
  getAccessToken,
  getWholeToken,
  getWholeTokenTemp,
  moveTokensToSecureStorage,
  saveTokenTemp,
  saveTokenToStorageAndGlobal,
} from './tokens';

/** As former versions store it. */
const storePlain = (token: string) => AsyncStorage.setItem(StorageKeys.ACCESS_TOKEN, JSON.stringify(token));
const readPlain = () => AsyncStorage.getItem(StorageKeys.ACCESS_TOKEN);

test('takes over the session of a former version, also after people have gone back to it', async () => {
  for (const token of ['bearer old', 'bearer newer']) {
    await storePlain(token);
    await moveTokensToSecureStorage();
    expect([await getWholeToken(), await readPlain()]).toEqual([token, null]);
  }
  await saveTokenTemp({ accessToken: 'temp', tokenType: 'bearer' });
  await clearToken();
  const left = [getToken(), await getWholeToken(), await getAccessToken(), await getWholeTokenTemp()];
  expect(left).toEqual([null, null, null, null]);
});

test('lets people in whose browser keeps nothing of any site', async () => {
  const refuse = () => {
    throw new Error('Access is denied for this document.');
  };
  const storage = jest.replaceProperty(globalThis, 'localStorage', new Proxy(localStorage, { get: refuse }));
  await saveTokenToStorageAndGlobal({ accessToken: 'new', tokenType: 'bearer' });
  expect(await getWholeToken()).toBe('bearer new');
  storage.restore();
});

test('keeps a former session that the secure store refuses, until people sign out', async () => {
  const save = jest.spyOn(secureStorage, 'save').mockRejectedValue(new Error('No key'));
  await storePlain('bearer old');
  await moveTokensToSecureStorage();
  expect([await getWholeToken(), await readPlain()]).toEqual(['bearer old', '"bearer old"']);
  await clearToken();
  expect([await getWholeToken(), await readPlain()]).toEqual([null, null]);
  save.mockRestore();
});
