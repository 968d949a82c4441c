import { type FailureHooks, failure, type ReadHooks, type Result, success } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { fetchAgreeProtocol, fetchProtocolAgreeResult, fetchProtocolList, fetchRevokeProtocol } from './api';

/** Documents that a user accepts before a device is set up. */

const sceneCode = 'DEVICE_AUTH';
interface DeviceObject {
  deviceTypeKey: string;
  deviceBrand?: string | number | null;
  deviceModel?: string | null;
  houseId?: DeviceId | null;
}
type OwnDevice = DeviceObject & { deviceSn: string };
type Consent = OwnDevice & { protocolIdList: DeviceId[] };

/** Only changed documents need a new consent. A failed request does not. */
export async function requestDeviceProtocolAgreeResult(
  device: OwnDevice & ReadHooks,
): Promise<Result<{ isAgreed: boolean }>> {
  let isChanged = false;
  const answer = await fetchProtocolAgreeResult({
    ...device,
    sceneCode,
    errorHandler(status, code) {
      isChanged = code === 'VERSION_HAS_UPGRADED';
      return isChanged || device.errorHandler?.(status, code);
    },
  });
  return success({ isAgreed: answer.isSuccess ? answer.data : !isChanged });
}

export const requestDeviceProtocolList = (device: DeviceObject & { colorMode: string } & ReadHooks) =>
  fetchProtocolList({ ...device, sceneCode });

export const requestDeviceAgreeProtocol = (consent: Consent & FailureHooks) =>
  fetchAgreeProtocol({ ...consent, sceneCode });

/** Only the user who gave the consent can revoke it. */
export async function requestDeviceRevokeProtocol(consent: Consent & FailureHooks): Promise<Result<unknown>> {
  let isWrongUser = false;
  const answer = await fetchRevokeProtocol({
    ...consent,
    sceneCode,
    errorHandler(status, code) {
      isWrongUser = code === 'NOT_CURRENT_USER';
      return isWrongUser || consent.errorHandler?.(status, code);
    },
  });
  return answer.isSuccess ? answer : failure({ isWrongUser });
}
