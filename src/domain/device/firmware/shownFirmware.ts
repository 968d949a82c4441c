import { StorageKeys } from '@/config/StorageKeys';
import { readStored, StorageUtil } from '@/core/storage';
import { parseJson, toList, toRecords, toText } from '@/core/values/json';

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
