import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '@/config/StorageKeys';
import { getCachedDataCenterArea, getCachedDataCenterKey } from './dataCenter';
import { getCachedHouse } from './houseCache';
import { StorageUtil } from './storage';
import { getFontStandardTypeByLocal } from './textSize';
import { TempUnit } from './values/temperature';
import { getTempUnitFromLocal } from './values/temperature.unused';

const { DATA_CENTER_KEY, DATA_CENTER_USER_AREA, DEFAULT_HOUSE, TEMP_UNIT, IS_NEED_SHOW_FONT_SET_TIPS } =
  StorageKeys;

/** Each of these once crashed the start, or a screen soon after it. */
test.each(['', '{"a":', 'null', '7', '"text"', '[null]', '{"lan":7,"code":{}}', '"[null,{\\"v\\":7}]"'])(
  'a store that contains %s counts as empty, and stops nothing',
  async (damaged) => {
    const keys = [
      DATA_CENTER_KEY,
      DATA_CENTER_USER_AREA,
      DEFAULT_HOUSE,
      TEMP_UNIT,
      IS_NEED_SHOW_FONT_SET_TIPS,
    ];
    await AsyncStorage.multiSet(keys.map((key) => [key, damaged]));
    expect([await getCachedDataCenterKey(), await getCachedHouse()]).toEqual([null, null]);
    expect((await getCachedDataCenterArea())?.code).toBeUndefined();
    expect(await getTempUnitFromLocal()).toBe(TempUnit.C);
    await getFontStandardTypeByLocal();
  },
);

test('a value for which the phone has no room lasts until the app is closed', async () => {
  await StorageUtil.saveDataAsync('size', 'small');
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  expect(await StorageUtil.saveForNextStart('size', 'large')).toBe(false);
  expect(await StorageUtil.loadDataAsync('size')).toBe('large');
  expect(await StorageUtil.saveForNextStart('size', 'medium')).toBe(true);
  expect(await StorageUtil.loadDataAsync('size')).toBe('medium');
});
