import { setGlobalApi } from '@/core/settings';
import { handleDeviceHomePage, navToNativeDeviceCtrlModule, parseDeviceNextPageName } from './routing';

const mockMoves: unknown[][] = [];
jest.mock('@/core/navigation/navigation', () => ({
  navigateByMerge: (_: unknown, ...move: unknown[]) => mockMoves.push(move),
  navigateByRoot: (...move: unknown[]) => mockMoves.push(move),
  popToAndPushActionByRoot: (...move: unknown[]) => mockMoves.push(move),
}));
const mockToken = jest.fn();
jest.mock('@/core/tokens', () => ({ getAccessToken: () => mockToken() }));

beforeEach(() => {
  mockMoves.length = 0;
  setGlobalApi({ hostPort: 'https://api', deviceControlPort: 'https://own/control' } as never);
});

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
