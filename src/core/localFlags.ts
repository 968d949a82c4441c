import { type FontStandardType, parseFontStandardType } from '../config/enums';
import { StorageKeys } from '../config/StorageKeys';
import { readStored, StorageUtil } from './storage';
import { parseJson, toList, toRecords, toText } from './values/json';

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

const dueOnce = (key: string) => ({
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

/** Key of the values that a user has chosen in the history of a product. */
export const getHistoryChoiceKey = (userId: string | number, productId = ''): string =>
  `DEVICE_PARAM_${userId}_${productId}`;

// ---- Font size. The tip shares its key and is replaced by the chosen size ----

export const { check: checkIsNeedShowFontSetTips, save: saveHasShowFontSetTips } = dueOnce(
  StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS,
);

export const getFontStandardTypeByLocal = (): Promise<FontStandardType | null> =>
  readStored(StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS, (key) => (key ? parseFontStandardType(key) : null));
export const saveFontStandardTypeByLocal = (type: FontStandardType) =>
  StorageUtil.saveDataAsync(StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS, type.key);

// ---- Offered firmware versions by device ----

interface ShownFirmware {
  /** Device key */
  s: string;
  /** Version keys */
  v: string[];
}

export const parseDeviceKeyBySnAndType = (sn = '', type?: string | number | null): string =>
  sn && type != null && type !== '' ? `${sn}_${type}` : sn;

export function parseDeviceFirmwareVersionKey(
  firmware?: { versionKey?: string | null; newestVersion?: string | null } | null,
): string {
  const { versionKey, newestVersion } = firmware ?? {};
  if (!newestVersion) return '';
  return versionKey ? `${versionKey}=>${newestVersion}` : newestVersion;
}

/** The list is stored as a text that holds its JSON. */
export const getDeviceFirmwareVersionShowListByLocal = (): Promise<ShownFirmware[]> =>
  readStored(StorageKeys.DEVICE_FIRMWARE_VERSION_SHOW_LIST, (stored) =>
    toRecords(parseJson(stored)).map(({ s, v }) => ({
      s: toText(s) ?? '',
      v: toList(v).flatMap((key) => toText(key) ?? []),
    })),
  );

export async function getDeviceFirmwareVersionShowListByKey(deviceKey = ''): Promise<string[]> {
  const list = await getDeviceFirmwareVersionShowListByLocal();
  return (deviceKey && list.find(({ s }) => s === deviceKey)?.v) || [];
}

/** Whether one of these versions is new to the user of the device. */
export async function checkIsShowFirmwareUpgradeByLocal4List(
  deviceKey: string,
  versionKeys: string[],
): Promise<boolean> {
  if (!deviceKey) return false;
  const shown = await getDeviceFirmwareVersionShowListByKey(deviceKey);
  return versionKeys.some((key) => !shown.includes(key));
}

export async function saveDeviceFirmwareVersionByLocal4List(
  deviceKey: string,
  versionKeys: string[],
): Promise<void> {
  if (!deviceKey || versionKeys.length === 0) return;
  const list = await getDeviceFirmwareVersionShowListByLocal();
  let entry = list.find(({ s }) => s === deviceKey);
  if (!entry) {
    entry = { s: deviceKey, v: [] };
    list.push(entry);
  }
  entry.v = [...new Set([...entry.v, ...versionKeys])];
  await StorageUtil.saveDataAsync(StorageKeys.DEVICE_FIRMWARE_VERSION_SHOW_LIST, JSON.stringify(list));
}

// ---- Hint about the chart parameters viewed last ----

type ChartKind = 'house' | 'device';

/** One text of marks: "house," says that the chart was opened, "house_force," that the offer was taken. */
const loadChartMarks = () =>
  readStored(StorageKeys.IS_SHOW_CHART_PARAMS_LAST_VIEWED, (stored) => toText(stored) ?? '');

export async function saveShowChartParamsLastViewedByLocal(kind: ChartKind, isForced = false): Promise<void> {
  const marks = await loadChartMarks();
  const mark = isForced ? `${kind}_force,` : `${kind},`;
  if (!marks.includes(mark)) {
    await StorageUtil.saveDataAsync(StorageKeys.IS_SHOW_CHART_PARAMS_LAST_VIEWED, marks + mark);
  }
}

export const checkIsFirstShowChartByLocal = async (kind: ChartKind): Promise<boolean> =>
  !(await loadChartMarks()).includes(`${kind},`);

export async function checkIsShowChartParamsLastViewedByLocal(kind: ChartKind): Promise<boolean> {
  const marks = await loadChartMarks();
  return marks.includes(`${kind},`) && !marks.includes(`${kind}_force,`);
}

// ---- Called by nothing yet ----

export const saveDeviceFirmwareVersionByLocal = (deviceKey: string, versionKey: string): Promise<void> =>
  saveDeviceFirmwareVersionByLocal4List(deviceKey, versionKey ? [versionKey] : []);

export const saveShowHouseChartParamsLastViewedByLocal = (isForced?: boolean) =>
  saveShowChartParamsLastViewedByLocal('house', isForced);
export const checkIsFirstShowHouseChartByLocal = () => checkIsFirstShowChartByLocal('house');
export const checkIsShowHouseChartParamsLastViewedByLocal = () =>
  checkIsShowChartParamsLastViewedByLocal('house');

export const saveShowDeviceChartParamsLastViewedByLocal = (isForced?: boolean) =>
  saveShowChartParamsLastViewedByLocal('device', isForced);
export const checkIsFirstShowDeviceChartByLocal = () => checkIsFirstShowChartByLocal('device');
export const checkIsShowDeviceChartParamsLastViewedByLocal = () =>
  checkIsShowChartParamsLastViewedByLocal('device');
