import { isSame } from '../../core/values/json';
import { useLiveRecords } from '../../net/useLiveRecords';
import type { DeviceId, DevicePushRecord } from './model/records';
import { readDevicePush } from './transforms/records';

/** Hears what the given devices send by themselves, for as long as the screen is open; an unknown id waits. */
export function useLiveDevices(
  deviceIds: (DeviceId | null | undefined)[],
  onPush: (record: DevicePushRecord) => void,
) {
  const known = deviceIds.filter((id) => id !== null && id !== undefined && id !== '');
  return useLiveRecords({
    topics: known.map((id) => `D_${id}`),
    onRecord(record) {
      const push = readDevicePush(record);
      if (push.deviceId !== null && !known.some((id) => isSame(id, push.deviceId))) return;
      // A device whose clock is ahead would count as newer than all that comes after it.
      const now = Math.floor(Date.now() / 1000);
      onPush({ ...push, collectionTime: push.collectionTime && Math.min(push.collectionTime, now) });
    },
  });
}
