import { isSame } from '@/core/values/json';
import { checkDeviceIsAccessory, checkDeviceIsBrimwickMicroStorage } from '@/domain/device/model/brands';
import { checkDeviceIsMicroStorage } from '@/domain/device/model/deviceTypes';
import { parseDeleteDeviceRealId } from '@/domain/device/model/gateways';
import type { DeviceId, DeviceListItem } from '@/domain/device/model/records';

export interface DeviceRemoval {
  /** Id that the service needs for the removal. */
  targetId: DeviceId | null | undefined;
  /** True for devices of the partner brand, which use another call. */
  isUseHL: boolean;
  /** All devices that are removed, with the chosen one first. */
  leaving: DeviceListItem[];
}

/**
 * Finds out what is removed together with a device: its gateway, and everything else behind that gateway. Only
 * meters and sockets of a battery unit are removed alone, after they have been unlinked.
 */
export function findRemoval(device: DeviceListItem, deviceList: DeviceListItem[]): DeviceRemoval {
  const { deviceId, deviceType, brand, parentId } = device;
  const isAccessory = checkDeviceIsAccessory(deviceType, { type: brand });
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
