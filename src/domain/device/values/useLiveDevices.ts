import { limitToNow } from '@/core/clock';
import { isSame } from '@/core/values/json';
import { useLiveRecords } from '@/net/useLiveRecords';
import { readDevicePush } from '../model/readRecords';
import type { DeviceId, DevicePushRecord } from '../model/records';

/** Receives the records that these devices push while the screen is open. Unknown ids are ignored. */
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
      onPush({ ...push, collectionTime: limitToNow(push.collectionTime) });
    },
  });
}
