import { type FontStandardType, parseFontStandardType } from '@/config/enums';
import { StorageKeys } from '@/config/StorageKeys';
import { dueOnce } from './localFlags';
import { readStored, StorageUtil } from './storage';

export const { check: checkIsNeedShowFontSetTips, save: saveHasShowFontSetTips } = dueOnce(
  StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS,
);

export const getFontStandardTypeByLocal = (): Promise<FontStandardType | null> =>
  readStored(StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS, (key) => (key ? parseFontStandardType(key) : null));
export const saveFontStandardTypeByLocal = (type: FontStandardType) =>
  StorageUtil.saveForNextStart(StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS, type.key);
