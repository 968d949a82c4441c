import { EffectActions } from '@/config/EffectActions';
import { noteDeviceName } from '@/domain/device/list/slice';
import type { DeviceDetailInfo, DeviceId } from '@/domain/device/model/records';
import { getDeviceDetailInfoV2 } from '@/domain/device/values/api';
import { type FailureHooks, failure, type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';
import type { MicroStorageDetailData } from './model';
import { updateMicroStorageInfo } from './slice';
import { transformMicroStorageDetailInfo } from './transforms';

/** Returns the answer for the store together with its live values. */
export async function requestMicroStorageDetailInfo({
  timezone,
  ...asked
}: { deviceId: DeviceId; houseId: DeviceId; timezone?: string | null } & FailureHooks): Promise<
  Result<{ originalData: DeviceDetailInfo; transformData: MicroStorageDetailData }>
> {
  const answer = await getDeviceDetailInfoV2(asked);
  return answer.isSuccess
    ? success({
        originalData: answer.data,
        transformData: transformMicroStorageDetailInfo(answer.data, timezone),
      })
    : failure();
}

/** Reloads the open unit into the store. Returns its live values. */
export async function requestMicroStorageDeviceInfo(
  ask: Asker,
  dispatch: AppDispatch,
  asked: { deviceId: DeviceId; houseId: DeviceId; timezone?: string | null },
) {
  const answer = await ask(EffectActions.REQUEST_MICRO_STORAGE_DATA, asked);
  if (!answer?.isSuccess) return answer;
  dispatch(updateMicroStorageInfo({ ...answer.data.originalData, timezone: asked.timezone }));
  dispatch(noteDeviceName(answer.data.originalData));
  return success(answer.data.transformData);
}
