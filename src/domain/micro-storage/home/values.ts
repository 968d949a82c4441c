import { getNow } from '@/core/clock';
import type { TextKey } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { transformFieldListData as readMeter } from '@/domain/device/meter/transforms';
import type { DeviceDetailInfo, DevicePushRecord } from '@/domain/device/model/records';
import { DeviceStatus, parseDeviceStatus } from '@/domain/device/model/statuses';
import { transformFieldListData as readSocket } from '@/domain/device/socket/transforms';
import { type MicroStorageDetailData, type MicroStorageLiveData, MicroStorageWorkMode } from '../model';
import { transformMicroStorageWebSocketInfo } from '../transforms';

/** Live values of a unit and its linked devices. */

export type Pushes = Record<string, DevicePushRecord>;

/**
 * The time of a kept record. None comes from the future: the phone's clock has then been set back since, and the record
 * would count as newer than all later ones.
 */
const getTime = (push: DevicePushRecord | undefined): number => {
  const time = push?.collectionTime ?? 0;
  return time * 1000 > getNow() ? 0 : time;
};

/** Keeps the newest record of each device. */
export function keepPush(pushes: Pushes, record: DevicePushRecord): Pushes {
  const { deviceId } = record;
  if (deviceId === null || !record.realStatus) return pushes;
  return getTime(record) > getTime(pushes[deviceId]) ? { ...pushes, [deviceId]: record } : pushes;
}

const isNewer = (push: DevicePushRecord | undefined, time: number | null | undefined) =>
  getTime(push) > (time ?? 0);

/** Uses pushed values if they are newer. Only the detail contains the day's output and the state. */
export function getLiveValues(
  detail: MicroStorageDetailData | null | undefined,
  pushes: Pushes,
): MicroStorageLiveData | null {
  if (!detail) return null;
  const push = pushes[detail.deviceId ?? ''];
  if (!push || !isNewer(push, detail.updateTimestamp)) return detail;
  return { ...transformMicroStorageWebSocketInfo(push), dailyOutput: detail.dailyOutput };
}

/** Merges linked devices with the records that they have pushed since. */
export const withPushes = (devices: DeviceDetailInfo[], pushes: Pushes): DeviceDetailInfo[] =>
  devices.map((device) => {
    const push = pushes[device.deviceId ?? ''];
    return push && isNewer(push, device.collectionTime)
      ? {
          ...device,
          deviceState: DeviceStatus.NORMAL.value,
          paramCategoryList: push.realStatus?.data ?? [],
          collectionTime: push.collectionTime,
        }
      : device;
  });

/** Adds up values. Null if all of them are missing. */
const sum = (values: (number | null)[]): number | null => {
  const known = values.filter((value) => value !== null);
  return known.length ? known.reduce((total, value) => total + value, 0) : null;
};

/** Returns what a linked device measures now: nothing, if it is offline. */
export const readLive = ({ deviceState, paramCategoryList }: DeviceDetailInfo) =>
  parseDeviceStatus(deviceState) === DeviceStatus.OFFLINE ? null : paramCategoryList;

/** Returns the total power of the linked devices, in W. Those that are offline do not count. */
export function getLinkedPowers(sockets: DeviceDetailInfo[], meters: DeviceDetailInfo[]) {
  const measured = meters.map((meter) => readMeter(readLive(meter)));
  const used = sockets.map((socket) => readSocket(readLive(socket)).usePower);
  return {
    socketTotalPower: sockets.length ? sum(used) : 0,
    meterTotalPower: sum(measured.map(({ gridPower }) => gridPower)),
    phaseTotalPower: [
      sum(measured.map(({ phaseAGridPower }) => phaseAGridPower)),
      sum(measured.map(({ phaseBGridPower }) => phaseBGridPower)),
      sum(measured.map(({ phaseCGridPower }) => phaseCGridPower)),
    ],
  };
}

type DailyValue = 'dailyProduced' | 'dailyOutput' | 'dailyCharged' | 'dailyDischarged';
const TITLES: Record<DailyValue, TextKey> = {
  dailyProduced: 'device_micro_storage_3',
  dailyOutput: 'device_micro_storage_79',
  dailyCharged: 'device_micro_storage_5',
  dailyDischarged: 'device_micro_storage_6',
};
/** Values shown in each mode. */
const DAILY_VALUES: Partial<Record<string, DailyValue[]>> = {
  [MicroStorageWorkMode.PERSONAL_USE.key]: ['dailyProduced', 'dailyOutput'],
  [MicroStorageWorkMode.PORTABLE_OUTDOOR.key]: ['dailyOutput'],
  [MicroStorageWorkMode.ELEC_COST.key]: ['dailyCharged', 'dailyDischarged'],
};
export const getDailyValues = (modeKey: string | undefined, live: MicroStorageLiveData | null) =>
  (DAILY_VALUES[modeKey ?? ''] ?? []).map((key) => ({
    key,
    title: TITLES[key],
    value: live?.[key] ?? null,
  }));

export const isLinkedAs = (type: 'SOCKET' | 'METER') => (device: DeviceDetailInfo) =>
  isSame(device.type, type);
