import { EffectActions } from '../../../config/EffectActions';
import { silent } from '../../../net/client';
import {
  every,
  type FailureHooks,
  failure,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  success,
  watch,
} from '../../../store/effects';
import { fetchProtocolAgreeResult } from '../../device/api/agreements';
import type { HouseId } from '../model/records';
import { fetchDeviceSmartMode, fetchSmartModeEnable } from './api';

/** Documents about people, not about a device. */
const PERSON = { sceneCode: 'PERSON_AUTH', deviceTypeKey: 'PERSONNEL' };

/** Asks both questions and answers "off" whatever they say: the page of energy modes counts on it. */
async function requestSmartModeEnable({
  houseId,
}: { houseId: HouseId } & FailureHooks): Promise<
  Result<{ isUserSmartModeOn: boolean; smartList?: { type: unknown; status: unknown }[] }>
> {
  await Promise.all([
    fetchProtocolAgreeResult({ ...PERSON, ...silent }),
    fetchSmartModeEnable({ houseId, ...silent }),
  ]);
  return success({ isUserSmartModeOn: false });
}

async function requestDeviceSmartMode({
  houseId,
  deviceId,
  signal,
}: { houseId: HouseId; deviceId: HouseId } & ReadHooks): Promise<Result<{ strategyType?: string } | null>> {
  const answer = await fetchDeviceSmartMode({ houseId, deviceId, signal, errorHandler: silent.errorHandler });
  return answer.isSuccess ? success(null) : failure();
}

const requests = {
  [EffectActions.REQUEST_SMART_ENABLE]: every(requestSmartModeEnable),
  [EffectActions.REQUEST_DEVICE_SMART_MODE]: latest(requestDeviceSmartMode),
};

declare module '../../../store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchSmartEffect = (): void => watch(requests);
