import type { RequestResult } from '@/net/client';
import { silent } from '@/net/client';
import { failure, type ReadHooks, type Result, success } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { fetchFirmwareState, fetchFirmwareVersion } from './api';
import { type FirmwareUpgradeProgress, FirmwareUpgradeState } from './model';

interface Devices extends ReadHooks {
  /** The device and its gateway, if it has one. */
  deviceIdList: (DeviceId | null | undefined)[];
}

/** Sends one request per device at once. Devices without an answer are left out. Fails only if all of them do. */
const ofEach =
  <Data>(fetch: (asked: { deviceId: DeviceId } & ReadHooks) => Promise<RequestResult<Data>>) =>
  async ({ deviceIdList, ...hooks }: Devices): Promise<Result<Record<string, Data>>> => {
    const ids = deviceIdList.filter((deviceId) => deviceId != null);
    const answers = await Promise.all(ids.map((deviceId) => fetch({ deviceId, ...hooks })));
    if (ids.length && !answers.some(({ isSuccess }) => isSuccess)) return failure();
    return success(
      Object.fromEntries(ids.flatMap((id, i) => (answers[i]?.isSuccess ? [[id, answers[i].data]] : []))),
    );
  };

export const requestDeviceFirmwareVersion = ofEach((asked) => fetchFirmwareVersion({ ...asked, ...silent }));
export const requestMultiDeviceFirmwareUpgradeState = ofEach(fetchFirmwareState);

export async function requestDeviceFirmwareUpgradeState(
  asked: { deviceId: DeviceId } & ReadHooks,
): Promise<Result<FirmwareUpgradeProgress>> {
  const answer = await fetchFirmwareState(asked);
  return answer.isSuccess ? answer : failure({ state: FirmwareUpgradeState.IDLE });
}
