import { Linking, Platform } from 'react-native';
import { type Hud, hudRef, type Sheet } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { startNavigateByLocal } from './navigationApps';

const mockPhone = { isLocationOn: true, isAllowed: true, hasFix: true };
jest.mock('@/core/phone/location', () => ({
  checkIsSupportLocation: async () => mockPhone.isLocationOn,
}));
jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForLocation: async () => mockPhone.isAllowed,
}));
jest.mock('./phonePosition', () => ({
  getPhoneLocation: async () => ({
    isSuccess: mockPhone.hasFix,
    data: mockPhone.hasFix ? { latitude: 52.4, longitude: 13.1 } : undefined,
  }),
}));

const showToast = jest.fn();
const updateSheet = jest.fn<void, [Sheet]>();
const openURL = jest.spyOn(Linking, 'openURL');
const house = { lat: '52.52', lon: '13.405', address: 'Weg 1 & 2' };

function startPhone(os: typeof Platform.OS, ...installed: string[]): void {
  Object.assign(mockPhone, { isLocationOn: true, isAllowed: true, hasFix: true });
  jest.replaceProperty(Platform, 'OS', os);
  jest
    .spyOn(Linking, 'canOpenURL')
    .mockImplementation(async (url) => installed.some((scheme) => url.startsWith(`${scheme}:`)));
  for (const mock of [showToast, updateSheet, openURL]) mock.mockReset();
  openURL.mockResolvedValue(true);
  hudRef.current = { showToast, updateSheet, startLoading() {}, stopLoading() {} } as unknown as Hud;
}

test('opens the only app at once, even one that is usually not offered', async () => {
  startPhone('android', 'qqmap');
  await startNavigateByLocal(house);
  expect(openURL.mock.calls).toEqual([
    [expect.stringMatching(/^qqmap:.*fromcoord=52.4%2C13.1&tocoord=52.52%2C13.405&to=Weg%201%20%26%202&/)],
  ]);
});

test.each([
  ['android', ['google.navigation', 'qqmap', 'baidumap'], ['Baidu Maps', 'Google Maps']],
  ['ios', ['comgooglemaps', 'iosamap', 'maps'], ['Apple Maps', 'Amap', 'Google Maps']],
  ['web', ['https'], ['Amap', 'Google Maps']],
] as const)('on %s people choose among %j', async (os, installed, titles) => {
  startPhone(os, ...installed);
  await startNavigateByLocal(house);
  const [sheet] = updateSheet.mock.lastCall ?? [];
  const list = sheet?.list ?? [];
  expect(list.map(({ title }) => title)).toEqual(titles);
  expect(openURL).not.toHaveBeenCalled();
  const google = list.at(-1);
  if (google) sheet?.pickedCallback?.(google);
  expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/google.*52\.52(%2C|,)13\.405/));
});

test.each([
  ['a house on no map', {}, { ...house, lat: 0 }, []],
  ['a phone that locates nobody', { isLocationOn: false }, house, ['ble_config_error_code_1013']],
  ['a refusal', { isAllowed: false }, house, []],
  ['no position', { hasFix: false }, house, ['own_no_position']],
  ['no app', {}, house, ['own_no_navigation_app']],
] as const)('%s leads nowhere, and says so where people can help it', async (_case, state, target, texts) => {
  startPhone('android');
  Object.assign(mockPhone, state);
  await startNavigateByLocal(target);
  expect(showToast.mock.calls.map(([text]) => text)).toEqual(texts.map(i18nt));
  expect(openURL).not.toHaveBeenCalled();
});
