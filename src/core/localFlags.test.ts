import { FontStandardType } from '@/config/enums';
import { StorageKeys } from '@/config/StorageKeys';
import { checkIsNeedShowSystemLayoutGuide, forgetSeen, saveHasShowSystemLayoutGuide } from './localFlags';
import { StorageUtil } from './storage';
import {
  checkIsNeedShowFontSetTips,
  getFontStandardTypeByLocal,
  saveFontStandardTypeByLocal,
  saveHasShowFontSetTips,
} from './textSize';

beforeEach(() => StorageUtil.clearDataAsync());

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
