import { parseDeviceShownName } from '../../../domain/device/model/deviceTypes';
import type { DeviceId, DeviceListItem, DeviceTypeValue } from '../../../domain/device/model/records';
import type { HouseId } from '../../../domain/house/model/records';

/** What the monitor is opened with: whose alarms to show. Empty texts stand for the whole house. */
export interface AlarmMonitorParams {
  deviceId?: DeviceId;
  deviceName?: string;
  deviceSn?: string;
  deviceType?: DeviceTypeValue;
}

export type AlarmDevice = Pick<DeviceListItem, 'deviceId' | 'deviceName' | 'deviceSn' | 'deviceType'>;

export const ALL_DEVICES: AlarmDevice = { deviceId: '', deviceName: '', deviceSn: '', deviceType: '' };

/** With the serial number, since two devices may bear one name. */
export const getDeviceTitle = (device: Pick<AlarmDevice, 'deviceName' | 'deviceSn' | 'deviceType'>): string =>
  parseDeviceShownName(device) + (device.deviceSn ? `(${device.deviceSn})` : '');

/** What the service is asked for. */
export interface AlarmFilter {
  houseId: HouseId;
  /** An empty text for the whole house. */
  deviceId: DeviceId;
  /** The keys of an `AlarmStatusType` and an `AlarmLevelType`. */
  status: number;
  level: number;
  timeZone: string | null;
}
