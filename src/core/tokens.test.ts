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
