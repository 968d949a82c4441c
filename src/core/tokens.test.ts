import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '@/config/StorageKeys';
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

test('moves tokens of a former version to the secure store once', async () => {
  await AsyncStorage.setItem(StorageKeys.ACCESS_TOKEN, '"bearer old"');
  await moveTokensToSecureStorage();
  expect(await getWholeToken()).toBe('bearer old');
  expect(await AsyncStorage.getItem(StorageKeys.ACCESS_TOKEN)).toBeNull();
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
