import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '../config/StorageKeys';
import { getCachedDataCenterArea, getCachedDataCenterKey } from './dataCenter';
import { getCachedHouse } from './houseCache';
import { getDeviceFirmwareVersionShowListByLocal, getFontStandardTypeByLocal } from './localFlags';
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
