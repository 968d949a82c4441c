import { toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { type DeviceFirmwareVersion, type FirmwareUpgradeProgress, FirmwareUpgradeState } from './model';

export const transformDeviceVersion = (answer: unknown): DeviceFirmwareVersion[] =>
  toList(answer).map((each) => {
    const record = toRecord(each);
    const needUpgrade = toNumber(record['needUpgrade']);
    return {
      versionId: toId(record['id']),
      versionKey: toText(record['versionKey']),
      newestVersion: toText(record['version']),
      currentVersion: toText(record['currentVersion']),
      categoryId: toId(record['categoryId']),
      categoryName: toText(record['categoryName']),
      categoryRemark: toText(record['categoryRemark']),
      needUpgrade,
      hasNewVersion: needUpgrade === 1,
    };
  });

/** Joins the versions of a device and its gateway, so that updates for either are offered. */
export function joinDeviceVersions(versions: Record<string, DeviceFirmwareVersion[]>) {
  const allVersionList = Object.values(versions).flat();
  return { allVersionList, newVersionList: allVersionList.filter(({ hasNewVersion }) => hasNewVersion) };
}

/** `orderType` of firmware upgrades. */
export const FIRMWARE_ORDER = 2;

/** Reads the state of the last upgrade order. `IDLE` if there is none or it was cancelled. */
export function transformDeviceFirmwareUpgradeState(answer: unknown): FirmwareUpgradeProgress {
  const { orderId, orderType, status, progressLogs, versionKey } = toRecord(answer);
  const state = toNumber(status);
  const { IDLE, CANCELED } = FirmwareUpgradeState;
  if (!toId(orderId) || toNumber(orderType) !== FIRMWARE_ORDER || state === null || state === CANCELED) {
    return { state: IDLE };
  }
  const [newest] = toList(progressLogs);
  const progress = toNumber(toRecord(newest)['currentProgress']) ?? 0;
  return { state, progress: Math.trunc(progress), versionKey: toText(versionKey) };
}
