import { NativeModules, Platform } from 'react-native';
import { type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { setGlobalApi } from '@/core/settings';
import { navToNativeLocalModeModule } from './localMode';

jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForCamera: async () => false,
  checkAndRequestPermissionForWifi: async () => false,
  checkAndRequestPermissionForBluetooth: async () => false,
}));
jest.mock('@/core/tokens', () => ({ getWholeToken: async () => 'bearer t' }));

const toasts: string[] = [];
beforeEach(() => {
  toasts.length = 0;
  setGlobalApi({ hostPort: 'https://api' } as never);
  hudRef.current = { showToast: (text: string) => toasts.push(text) } as unknown as Hud;
});
afterEach(() => void jest.restoreAllMocks());
const setPlatform = (platform: string) => jest.replaceProperty(Platform, 'OS', platform as never);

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
