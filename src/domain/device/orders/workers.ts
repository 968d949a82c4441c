import { silent } from '@/net/client';
import type { ReadHooks, Result } from '@/store/effects';
import { failure } from '@/store/effects';
import type { DeviceId } from '../model/records';
import {
  getDeviceCode,
  getDeviceControlRight,
  getDeviceControlRightByDeviceId,
  getDeviceControlRightByProductId,
} from './api';

export const checkDeviceIsCanControl = (
  asked: { productKey?: string | null; deviceId?: DeviceId | null } & ReadHooks,
) => getDeviceCode({ ...asked, ...silent });

interface ControlQuestion extends ReadHooks {
  deviceIdList?: DeviceId[];
  productIdList?: string[];
  devicePrductIdList?: DeviceId[];
}
/** Only the first of these lists that is not empty counts. */
export async function checkMultipleDeviceIsCanControl({
  deviceIdList = [],
  productIdList = [],
  devicePrductIdList = [],
  signal,
}: ControlQuestion): Promise<Result<Record<string, boolean> | null>> {
  const hooks = { signal, ...silent };
  if (deviceIdList.length) return getDeviceControlRightByDeviceId({ deviceIdList, ...hooks });
  if (productIdList.length) return getDeviceControlRightByProductId({ productIdList, ...hooks });
  return devicePrductIdList.length ? getDeviceControlRight({ devicePrductIdList, ...hooks }) : failure(null);
}
