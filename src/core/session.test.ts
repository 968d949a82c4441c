import AsyncStorage from '@react-native-async-storage/async-storage';
import { ApiEnvironmentList, createApiInfo } from '../config/apiEnvironments';
import { StorageKeys } from '../config/StorageKeys';
import { checkDebugEnable, getCurrentApiEnvironment, saveApiEnvironment } from './environment';
import { isPageAddress, isPhoneAddress } from './links';
import { nativeApp } from './native/nativeApp';
import {
  getDisplayDateFormatter,
  getToken,
  setGlobalApi,
  setGlobalDateDisplayType,
  setGlobalDateFormatType,
} from './settings';
import {
  clearToken,
  getAccessToken,
  getWholeToken,
  getWholeTokenTemp,
  moveTokensToSecureStorage,
  saveTokenTemp,
  saveTokenToStorageAndGlobal,
} from './tokens';

const mockSafe = new Map<string, string>();
jest.mock('./secureStorage', () => ({
  secureStorage: {
    load: async (key: string) => mockSafe.get(key) ?? null,
    save: async (key: string, text: string) => void mockSafe.set(key, text),
    remove: async (key: string) => void mockSafe.delete(key),
  },
}));

const mockRestart = jest.fn();
jest.mock('./restart', () => ({ restartApp: () => mockRestart() }));

const { PRODUCT } = ApiEnvironmentList;
const withAddress = (value: string) => ({
  ...PRODUCT,
  domain: { ...PRODUCT.domain, CHINA: { setting: 'S', value } },
});

test('all addresses follow from one, and single ones can be set', () => {
  const info = createApiInfo(withAddress('https://a.de sim=https://sim.de'), 'CHINA', 'release', '');
  expect(info).toMatchObject({
    hostPort: 'https://a.de',
    webSocketPort: 'wss://a.de/push',
    sim: 'https://sim.de',
  });
  expect(createApiInfo(PRODUCT, 'OVERSEA', 'demo', 'http://localhost:8400').hostPort).toBe(
    'http://localhost:8400/api/oversea',
  );
});

test.each([
  ['no address', '', /S names no address/],
  ['a plain address', 'http://a.de', /S needs https/],
  ['an unknown field', 'https://a.de simm=https://b.de', /unknown address "simm"/],
])('a release build refuses %s', (_name, value, message) => {
  expect(() => createApiInfo(withAddress(value), 'CHINA', 'release', 'http://localhost')).toThrow(message);
});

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

test('tokens of a former version move to the secure store once', async () => {
  await AsyncStorage.setItem(StorageKeys.ACCESS_TOKEN, '"bearer old"');
  await moveTokensToSecureStorage();
  expect(await getWholeToken()).toBe('bearer old');
  expect(await AsyncStorage.getItem(StorageKeys.ACCESS_TOKEN)).toBeNull();
  await saveTokenTemp({ accessToken: 'temp', tokenType: 'bearer' });
  await clearToken();
  const left = [getToken(), await getWholeToken(), await getAccessToken(), await getWholeTokenTemp()];
  expect(left).toEqual([null, null, null, null]);
});

test('the session ends before the app talks to other servers', async () => {
  jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue('test');
  await saveTokenToStorageAndGlobal({ accessToken: 'old', tokenType: 'bearer' });
  mockRestart.mockImplementation(async () => expect(await getWholeToken()).toBeNull());
  await saveApiEnvironment(ApiEnvironmentList.PET);
  expect(mockRestart).toHaveBeenCalledTimes(1);
  expect(getToken()).toBeNull();
  expect(await AsyncStorage.getItem(StorageKeys.API_ENVIRONMENT_KEY)).toBe('"Pet"');
});

test('only addresses that are meant are opened', () => {
  setGlobalApi({ h5Map: 'http://localhost:8400/map' } as never);
  const pages = [
    'https://a.de',
    'http://localhost:8400/x',
    'http://a.de',
    'javascript:alert(1)//https://a.de',
    'x',
  ];
  expect(pages.map(isPageAddress)).toEqual([true, true, false, false, false]);
  expect(['tel:1', 'mailto:a@b', 'market://x', 'file:///etc', 'intent://x'].map(isPhoneAddress)).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('date patterns follow the order and the separator; anything else changes nothing', () => {
  setGlobalDateDisplayType('2');
  setGlobalDateFormatType('ddMMyyyy');
  setGlobalDateDisplayType(3);
  expect(getDisplayDateFormatter()).toMatchObject({
    DATE: 'DD.MM.YYYY',
    YEAR_MONTH: 'MM.YYYY',
    MM_DD_HH_mm: 'DD.MM HH:mm',
  });
});
