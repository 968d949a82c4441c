import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '../config/StorageKeys';
import { getCachedDataCenterArea, getCachedDataCenterKey } from './dataCenter';
import { getCachedHouse } from './houseCache';
import { getDeviceFirmwareVersionShowListByLocal, getFontStandardTypeByLocal } from './localFlags';
import { StorageUtil } from './storage';
import { getTempUnitFromLocal, TempUnit } from './values/temperature';

const { DATA_CENTER_KEY, DATA_CENTER_USER_AREA, DEFAULT_HOUSE, TEMP_UNIT } = StorageKeys;
const { DEVICE_FIRMWARE_VERSION_SHOW_LIST, IS_NEED_SHOW_FONT_SET_TIPS } = StorageKeys;

/** Each of these once crashed the start, or a screen soon after it. */
test.each(['', '{"a":', 'null', '7', '"text"', '[null]', '{"lan":7,"code":{}}', '"[null,{\\"v\\":7}]"'])(
  'a store that contains %s counts as empty, and stops nothing',
  async (damaged) => {
    const keys = [DATA_CENTER_KEY, DATA_CENTER_USER_AREA, DEFAULT_HOUSE, TEMP_UNIT];
    const others = [DEVICE_FIRMWARE_VERSION_SHOW_LIST, IS_NEED_SHOW_FONT_SET_TIPS];
    await AsyncStorage.multiSet([...keys, ...others].map((key) => [key, damaged]));
    expect([await getCachedDataCenterKey(), await getCachedHouse()]).toEqual([null, null]);
    expect((await getCachedDataCenterArea())?.code).toBeUndefined();
    expect(await getTempUnitFromLocal()).toBe(TempUnit.C);
    const shown = await getDeviceFirmwareVersionShowListByLocal();
    expect(shown.flatMap(({ v }) => v)).toEqual([]);
    await getFontStandardTypeByLocal();
  },
);

test('a value for which the phone has no room lasts until the app is closed', async () => {
  await StorageUtil.saveDataAsync('size', 'small');
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  await StorageUtil.saveDataAsync('size', 'large');
  expect(await StorageUtil.loadDataAsync('size')).toBe('large');
  await StorageUtil.saveDataAsync('size', 'medium');
  expect(await StorageUtil.loadDataAsync('size')).toBe('medium');
});
