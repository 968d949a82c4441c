import { silent } from '@/net/client';
import type { ReadHooks, Result } from '@/store/effects';
import { failure } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { fetchDeviceLinkedInfo } from './api';

/** `transformLinkedDevice` reads the answer. */
export async function requestDeviceLinkedInfo({
  deviceIdList,
  deviceType,
  signal,
}: { deviceIdList: DeviceId[]; deviceType?: number } & ReadHooks): Promise<Result<unknown>> {
  return deviceIdList.length
    ? fetchDeviceLinkedInfo({ deviceIdList, deviceType, signal, ...silent })
    : failure({});
}
