import { StorageKeys } from '@/config/StorageKeys';
import { readStored, StorageUtil } from './storage';
import { toText } from './values/json';

/** Deletes the marks of hints that are shown only once, so that they appear again. */
export const forgetSeen = (): Promise<void> =>
  StorageUtil.removeRangeAsync([
    StorageKeys.NOTICE_ID_TABLE,
    StorageKeys.AGREED_PROTOCOL,
    StorageKeys.IS_NEED_SHOW_FONT_SET_NEW_TIPS,
    StorageKeys.IS_NEED_SHOW_FONT_SET_NEW_TIPS_INSIDE,
    StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS,
    StorageKeys.IS_NEED_BIND_EMAIL,
    StorageKeys.DEVICE_FIRMWARE_VERSION_SHOW_LIST,
    StorageKeys.IS_SHOW_CHART_PARAMS_LAST_VIEWED,
  ]);

// ---- Tips and marks that are shown once ----

export const dueOnce = (key: string) => ({
  check: (): Promise<boolean> => readStored(key, (stored) => stored === null || stored === true),
  save: () => StorageUtil.saveDataAsync(key, false),
});

export const { check: checkIsNeedShowLocalModeUpdateTips, save: saveHasShowLocalModeUpdateTips } = dueOnce(
  StorageKeys.IS_NEED_SHOW_LOCAL_MODE_UPDATE_TIPS,
);

export const { check: checkIsNeedShowFontSetNewTips, save: saveHasShowFontSetNewTips } = dueOnce(
  StorageKeys.IS_NEED_SHOW_FONT_SET_NEW_TIPS,
);

export const { check: checkIsNeedShowFontSetNewTipsInside, save: saveHasShowFontSetNewTipsInside } = dueOnce(
  StorageKeys.IS_NEED_SHOW_FONT_SET_NEW_TIPS_INSIDE,
);

/** Key of the mark that an account has seen the guide of the layout editor. */
const getLayoutGuideKey = async (): Promise<string> =>
  StorageKeys.IS_NEED_SHOW_SYSTEM_LAYOUT_GUIDE +
  ((await readStored(StorageKeys.LOGIN_INFO_ACCOUNT, toText)) ?? '');
const layoutGuide = async () => dueOnce(await getLayoutGuideKey());
export const checkIsNeedShowSystemLayoutGuide = async () => (await layoutGuide()).check();
export const saveHasShowSystemLayoutGuide = async () => (await layoutGuide()).save();
