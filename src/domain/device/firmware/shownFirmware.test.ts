import { StorageKeys } from '@/config/StorageKeys';
import { StorageUtil } from '@/core/storage';
import {
  checkIsShowFirmwareUpgradeByLocal4List,
  getDeviceFirmwareVersionShowListByLocal,
  parseDeviceFirmwareVersionKey,
  parseDeviceKeyBySnAndType,
  saveDeviceFirmwareVersionByLocal4List,
} from './shownFirmware';
import { saveDeviceFirmwareVersionByLocal } from './shownFirmware.unused';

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
