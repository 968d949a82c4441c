import AsyncStorage from '@react-native-async-storage/async-storage';
import { ApiEnvironmentList } from '@/config/apiEnvironments';
import { StorageKeys } from '@/config/StorageKeys';
import {
  checkDebugEnable,
  getCurrentApiEnvironment,
  getFirmwareUpgradeUrl,
  saveApiEnvironment,
} from './environment';
import { nativeApp } from './native/nativeApp';
import { getToken } from './settings';
import { getWholeToken, saveTokenToStorageAndGlobal } from './tokens';

const mockRestart = jest.fn();
jest.mock('./phone/restart', () => ({ restartApp: () => mockRestart() }));

test.each([
  ['testGooglePlay', true],
  ['TEST', true],
  ['prodTest', false],
  ['demo', false],
  ['', false],
])('the flavour "%s" is in debug mode: %s', async (flavor, isDebug) => {
  jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue(flavor);
  await AsyncStorage.setItem(StorageKeys.API_ENVIRONMENT_KEY, '"Uat"');
  expect(await checkDebugEnable()).toBe(isDebug);
  expect((await getCurrentApiEnvironment()).key).toBe(isDebug ? 'Uat' : 'Product');
});

test('ends the session before it contacts other servers', async () => {
  jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue('test');
  await saveTokenToStorageAndGlobal({ accessToken: 'old', tokenType: 'bearer' });
  mockRestart.mockImplementation(async () => expect(await getWholeToken()).toBeNull());
  await saveApiEnvironment(ApiEnvironmentList.PET);
  expect(mockRestart).toHaveBeenCalledTimes(1);
  expect(getToken()).toBeNull();
  expect(await AsyncStorage.getItem(StorageKeys.API_ENVIRONMENT_KEY)).toBe('"Pet"');
});

test('the firmware page receives the device, the language and the phone', async () => {
  const { searchParams, hash, pathname } = new URL(await getFirmwareUpgradeUrl('7&8'));
  expect(Object.fromEntries(searchParams)).toEqual({
    deviceId: '7&8',
    language: 'en',
    termType: expect.any(String),
  });
  expect([pathname.endsWith('/sub-otaupgrade/'), hash]).toEqual([true, '#/mobile']);
});
