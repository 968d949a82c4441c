import { EffectActions } from '@/config/EffectActions';
import { toRecord } from '@/core/values/json';
import { silent } from '@/net/client';
import { failure, type Result } from '@/store/effects';
import { tellFailure } from '@/store/finish';
import type { Asker } from '@/store/hooks';
import type { DeviceBrand } from '../model/brands';
import type { DeviceId } from '../model/records';
import type { AddDeviceObjections } from './model';

/** Returns the reasons why a device could not be added. */
export const readObjections = (answer: Result<unknown>): AddDeviceObjections =>
  answer.isSuccess ? {} : toRecord(answer.data);

/** For a device whose password has been checked. All others are added with `useAddDevice`. */
export async function addDeviceToHouse(
  ask: Asker,
  device: { houseId: DeviceId; deviceSn: string; deviceBrand?: DeviceBrand | null },
): Promise<Result<{ deviceSn: string; deviceId: null }> | null> {
  const answer = await ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, { ...device, ...silent });
  if (!answer || answer.isSuccess) return answer;
  const { addedByOther, existedInPlant } = readObjections(answer);
  const known = existedInPlant ? 'add_device_tips_2' : 'add_device_tips_3';
  void tellFailure(addedByOther ? 'add_device_tips_1' : known, answer);
  return failure({ deviceSn: device.deviceSn });
}
