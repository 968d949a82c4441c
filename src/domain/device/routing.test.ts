import { NativeModules, Platform } from 'react-native';
import { type Hud, hudRef } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { setGlobalApi } from '../../core/settings';
import { navToNativeLocalModeModule } from './localMode';
import { handleDeviceHomePage, navToNativeDeviceCtrlModule, parseDeviceNextPageName } from './routing';
import { checkDeviceAreaAvailable } from './setup/area';

const mockMoves: unknown[][] = [];
jest.mock('../../core/navigation/navigation', () => ({
  navigateByMerge: (_: unknown, ...move: unknown[]) => mockMoves.push(move),
  navigateByRoot: (...move: unknown[]) => mockMoves.push(move),
  popToAndPushActionByRoot: (...move: unknown[]) => mockMoves.push(move),
}));
const mockAllowed = jest.fn(async () => true);
jest.mock('../../core/phone/permissions', () => ({
  checkAndRequestPermissionForLocation: () => mockAllowed(),
  checkAndRequestPermissionForCamera: async () => false,
  checkAndRequestPermissionForWifi: async () => false,
  checkAndRequestPermissionForBluetooth: async () => false,
}));
const mockPosition = jest.fn();
jest.mock('../../core/phone/location', () => ({ wrapperedLocation: () => mockPosition() }));
const mockToken = jest.fn();
jest.mock('../../core/tokens', () => ({
  getAccessToken: () => mockToken(),
  getWholeToken: async () => 'bearer t',
}));

const toasts: string[] = [];
beforeEach(() => {
  mockMoves.length = 0;
  toasts.length = 0;
  setGlobalApi({ hostPort: 'https://api', deviceControlPort: 'https://own/control' } as never);
  hudRef.current = { showToast: (text: string) => toasts.push(text) } as unknown as Hud;
});
afterEach(() => void jest.restoreAllMocks());
const setPlatform = (platform: string) => jest.replaceProperty(Platform, 'OS', platform as never);

test.each([
  [1, 1, 'DeviceHomeInverterPage'],
  [18, 1, 'DeviceHomeLoggerPage'],
  [48, 131, 'DeviceHomeMicroStoragePage'],
  [48, 1, 'DeviceHomeMicroStorageSimplePage'],
  ['METER', 131, 'DeviceHomeSmartMeterPage'],
  [5, 1, 'DeviceMoreInfoPage'],
  [52, 131, 'DeviceHomeSmartSocketPage'],
  [13, null, 'DeviceMoreInfoPage'],
  [999, 131, 'DeviceMoreInfoPage'],
])('type %s of brand %s opens %s', (deviceType, brand, route) => {
  const device = { deviceId: 9, deviceSn: 'S', deviceName: 'N', deviceType, brand, generation: 5 };
  handleDeviceHomePage({ navigation: { navigate() {} }, device });
  const { brand: _, generation, ...known } = device;
  const params =
    route === 'DeviceMoreInfoPage'
      ? known
      : {
          deviceId: 9,
          deviceSn: 'S',
          device: expect.objectContaining({ deviceName: 'N', generation: null }),
        };
  expect(mockMoves).toEqual([[route, params]]);
});

test('a home screen opens on top of another one, and none for a device without a record', () => {
  const navigation = { navigate() {}, push: jest.fn() };
  handleDeviceHomePage({ navigation, device: { deviceId: 9, deviceType: 18 }, isPush: true });
  expect(navigation.push).toHaveBeenCalledWith('DeviceHomeLoggerPage', expect.anything());
  handleDeviceHomePage({ navigation, device: { deviceId: null, deviceType: 18 } });
  expect(mockMoves).toEqual([]);
  expect(parseDeviceNextPageName(48)).toBe('DeviceHomeMicroStorageSimplePage');
});

test('opens the remote control with an encoded token, and never without one', async () => {
  const device = { deviceId: 12, productId: '0_F0051_16', siteId: 34 };
  mockToken.mockResolvedValue('a/b+c&d');
  await navToNativeDeviceCtrlModule(device);
  const query =
    'useMode=independentPageWithPreference&platform=QUORVEL&deviceId=12&productId=0_F0051_16&stationId=34&language=en&token=a%2Fb%2Bc%26d';
  const page = { url: `https://own/control?${query}`, headerShown: false, isOwnHostOnly: true };
  expect(mockMoves).toEqual([['WebviewPage', expect.objectContaining(page)]]);
  mockToken.mockResolvedValue(null);
  await navToNativeDeviceCtrlModule(device);
  expect(mockMoves[1]).toEqual(['Root', 'LoginPage']);
});

const localMode = { deviceSn: 'S', devicePassword: 'p', deviceType: 48, localCommMode: '2', userId: 5 };
test.each([
  [
    'android',
    'NativeNavigateModule',
    'startLocalMode',
    ['S', 'p', 'MICRO_STORAGE_IN_ONE', '2', 'en', '5', 'https://api', 'bearer t', '', '1'],
  ],
  [
    'ios',
    'DeviceManager',
    'addLocalControlWithSn',
    ['S', 'p', '2', 'en', 'https://api', '5', 'bearer t', '1'],
  ],
])('hands the local mode over on %s', async (platform, module, operation, given) => {
  setPlatform(platform);
  const start = jest.fn();
  NativeModules[module] = { [operation]: start };
  await navToNativeLocalModeModule(localMode);
  delete NativeModules[module];
  expect(start.mock.calls).toEqual([given]);
  expect(toasts).toEqual([]);
});

test('says that a phone without the native component cannot do it', async () => {
  setPlatform('android');
  await navToNativeLocalModeModule(localMode);
  expect(toasts).toEqual([i18nt('own_phone_no_local')]);
});

test('asks the service only if the phone knows its position', async () => {
  const ask = jest.fn(async () => ({ isSuccess: true, data: { isSupportInArea: false } }));
  const check = () => checkDeviceAreaAvailable(ask as never, { deviceSn: 'A' });
  mockPosition.mockRejectedValueOnce(new Error('no fix')).mockResolvedValue({ latitude: 52, longitude: 13 });
  expect(await check()).toMatchObject({ data: { isSupportInArea: true } });
  expect(await check()).toMatchObject({ data: { isSupportInArea: false } });
  mockAllowed.mockResolvedValueOnce(false);
  expect(await check()).toMatchObject({ data: { isSupportInArea: true } });
  expect(ask).toHaveBeenCalledTimes(1);
});
