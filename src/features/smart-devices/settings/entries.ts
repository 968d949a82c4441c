import { checkDeviceBrandIsBrimwick, checkDeviceIsQuorvelSmartSocket } from '@/domain/device/model/brands';
import { DeviceType, parseDeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';

/** The settings of a meter or socket depend on its brand. */
export type SettingEntry = 'NETWORK_SETTINGS' | 'DEVICE_LINK' | 'METER_CONFIG' | 'PROTOCOL_MANAGER';
type Device = Partial<DeviceListItem>;

export function getMeterEntries(device: Device): SettingEntry[] {
  if (parseDeviceType(device.deviceType) === DeviceType.METER_READER)
    return ['NETWORK_SETTINGS', 'PROTOCOL_MANAGER'];
  if (checkDeviceBrandIsBrimwick({ type: device.brand }))
    return ['NETWORK_SETTINGS', 'DEVICE_LINK', 'METER_CONFIG'];
  if (checkDeviceIsQuorvelSmartSocket(device))
    return ['NETWORK_SETTINGS', 'METER_CONFIG', 'PROTOCOL_MANAGER'];
  return ['NETWORK_SETTINGS'];
}

export function getSocketEntries(device: Device): SettingEntry[] {
  if (checkDeviceBrandIsBrimwick({ type: device.brand })) return ['NETWORK_SETTINGS', 'DEVICE_LINK'];
  if (checkDeviceIsQuorvelSmartSocket(device)) return ['NETWORK_SETTINGS', 'PROTOCOL_MANAGER'];
  return ['NETWORK_SETTINGS'];
}
