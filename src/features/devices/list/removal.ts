import { isSame } from '../../../core/values/json';
import { parseDeleteDeviceRealId } from '../../../domain/device/actions';
import {
  checkDeviceIsBrimwickMeter,
  checkDeviceIsBrimwickMicroStorage,
  checkDeviceIsBrimwickSocket,
} from '../../../domain/device/model/brands';
import { checkDeviceIsMicroStorage } from '../../../domain/device/model/deviceTypes';
import type { DeviceId, DeviceListItem } from '../../../domain/device/model/records';

/** The partner's meters and sockets report through a micro-storage unit, from which they can be parted. */
export const checkDeviceIsAccessory = ({ deviceType, brand }: DeviceListItem): boolean =>
  [checkDeviceIsBrimwickMeter, checkDeviceIsBrimwickSocket].some((check) =>
    check(deviceType, { type: brand }),
  );

export interface DeviceRemoval {
  /** What the service is told to remove. */
  targetId: DeviceId | null | undefined;
  /** The partner's devices go another way. */
  isUseHL: boolean;
  /** All that goes with it, the device itself first. */
  leaving: DeviceListItem[];
}

/**
 * A device goes with the gateway through which it reports, and so does all else behind that gateway. Only an
 * accessory, which is parted from its unit first, goes alone.
 */
export function findRemoval(device: DeviceListItem, deviceList: DeviceListItem[]): DeviceRemoval {
  const { deviceId, deviceType, brand, parentId } = device;
  const isAccessory = checkDeviceIsAccessory(device);
  const isParted =
    isAccessory &&
    deviceList.some((each) => isSame(each.deviceId, parentId) && checkDeviceIsMicroStorage(each));
  const targetId = isParted ? deviceId : parseDeleteDeviceRealId(device);
  const others = deviceList.filter(
    (each) =>
      !isSame(each.deviceId, deviceId) &&
      [each.deviceId, each.gatewayId, each.parentId].some((id) => isSame(id, targetId)),
  );
  return {
    targetId,
    isUseHL: isAccessory || checkDeviceIsBrimwickMicroStorage(deviceType, { type: brand }),
    leaving: [device, ...others],
  };
}
