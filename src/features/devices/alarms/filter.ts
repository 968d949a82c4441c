import { withRemark } from '@/core/values/texts';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { DeviceId, DeviceListItem, DeviceTypeValue } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';

/** The device whose alarms to show. Empty strings stand for the whole house. */
export interface AlarmMonitorParams {
  deviceId?: DeviceId;
  deviceName?: string;
  deviceSn?: string;
  deviceType?: DeviceTypeValue;
}

export type AlarmDevice = Pick<DeviceListItem, 'deviceId' | 'deviceName' | 'deviceSn' | 'deviceType'>;

export const ALL_DEVICES: AlarmDevice = { deviceId: '', deviceName: '', deviceSn: '', deviceType: '' };

/** With the serial number, as two devices may share a name. */
export const getDeviceTitle = (
  device: Pick<AlarmDevice, 'deviceName' | 'deviceSn' | 'deviceType'>,
): string => {
  const name = parseDeviceShownName(device);
  return device.deviceSn ? withRemark(name, device.deviceSn) : name;
};

/** Filter of the request. */
export interface AlarmFilter {
  houseId: HouseId;
  /** Empty for the whole house. */
  deviceId: DeviceId;
  /** The keys of an `AlarmStatusType` and an `AlarmLevelType`. */
  status: number;
  level: number;
  timeZone: string | null;
}
