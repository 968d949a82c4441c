import { EffectActions } from '@/config/EffectActions';
import type { DeviceId } from '@/domain/device/model/records';
import { success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';
import { transformLinkedDevice } from '../linkedDevices';
import { updateMicroStorageLinkedDevice } from '../slice';

/** Reloads the meters and sockets that are linked to the open unit. If that fails, the known ones stay. */
export async function requestUnitLinks(ask: Asker, dispatch: AppDispatch, deviceId: DeviceId) {
  const answer = await ask(EffectActions.REQUEST_DEVICE_LINKED_INFO, { deviceIdList: [deviceId] });
  if (!answer?.isSuccess) return answer;
  const links = transformLinkedDevice(answer.data, deviceId);
  dispatch(updateMicroStorageLinkedDevice(links));
  return success(links);
}
