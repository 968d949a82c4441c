import { FontStandardType } from '../config/enums';
import { StorageKeys } from '../config/StorageKeys';
import {
  checkIsFirstShowHouseChartByLocal,
  checkIsNeedShowFontSetTips,
  checkIsNeedShowSystemLayoutGuide,
  checkIsShowFirmwareUpgradeByLocal4List,
  checkIsShowHouseChartParamsLastViewedByLocal,
  forgetSeen,
  getDeviceFirmwareVersionShowListByLocal,
  getFontStandardTypeByLocal,
  parseDeviceFirmwareVersionKey,
  parseDeviceKeyBySnAndType,
  saveDeviceFirmwareVersionByLocal,
  saveDeviceFirmwareVersionByLocal4List,
  saveFontStandardTypeByLocal,
  saveHasShowFontSetTips,
  saveHasShowSystemLayoutGuide,
  saveShowHouseChartParamsLastViewedByLocal,
} from './localFlags';
import { StorageUtil } from './storage';

beforeEach(() => StorageUtil.clearDataAsync());

test('offers a firmware version once for each device', async () => {
  const [first, second] = [parseDeviceKeyBySnAndType('SN1', 3), parseDeviceKeyBySnAndType('SN2')];
  expect([first, second, parseDeviceKeyBySnAndType(undefined, 3)]).toEqual(['SN1_3', 'SN2', '']);
  const version = parseDeviceFirmwareVersionKey({ versionKey: 'MAIN', newestVersion: 'V2' });
  expect(version).toBe('MAIN=>V2');

  await saveDeviceFirmwareVersionByLocal4List(first, ['b', 'c']);
  await saveDeviceFirmwareVersionByLocal(second, version);
  await saveDeviceFirmwareVersionByLocal4List(first, ['a', 'b', 'a']);
  await saveDeviceFirmwareVersionByLocal('', version);
  expect(await getDeviceFirmwareVersionShowListByLocal()).toEqual([
    { s: first, v: ['b', 'c', 'a'] },
    { s: second, v: [version] },
  ]);
  const isOffered = (keys: string[]) => checkIsShowFirmwareUpgradeByLocal4List(first, keys);
  expect(await Promise.all([['a', 'b'], ['a', 'd'], []].map(isOffered))).toEqual([false, true, false]);

  await StorageUtil.saveDataAsync(StorageKeys.DEVICE_FIRMWARE_VERSION_SHOW_LIST, '{"s":');
  expect(await getDeviceFirmwareVersionShowListByLocal()).toEqual([]);
});

test('offers the last chart parameters from the second opening until it is taken', async () => {
  const read = () =>
    Promise.all([checkIsFirstShowHouseChartByLocal(), checkIsShowHouseChartParamsLastViewedByLocal()]);
  expect(await read()).toEqual([true, false]);
  await saveShowHouseChartParamsLastViewedByLocal();
  expect(await read()).toEqual([false, true]);
  await saveShowHouseChartParamsLastViewedByLocal(true);
  expect(await read()).toEqual([false, false]);
});

test('shows the guide once to each account', async () => {
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_ACCOUNT, 'ann');
  await saveHasShowSystemLayoutGuide();
  expect(await checkIsNeedShowSystemLayoutGuide()).toBe(false);
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_ACCOUNT, 'ben');
  expect(await checkIsNeedShowSystemLayoutGuide()).toBe(true);
});

test('remembers the font size, and that its tip was shown', async () => {
  const read = () => Promise.all([checkIsNeedShowFontSetTips(), getFontStandardTypeByLocal()]);
  expect(await read()).toEqual([true, null]);
  await saveHasShowFontSetTips();
  expect(await read()).toEqual([false, null]);
  await saveFontStandardTypeByLocal(FontStandardType.LARGE);
  expect(await read()).toEqual([false, FontStandardType.LARGE]);
  await forgetSeen();
  expect(await read()).toEqual([true, null]);
});
