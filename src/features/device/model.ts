/** One device of a house's device list. */
export interface DeviceListItem {
  deviceId: string | number;
  deviceSn: string;
  deviceName: string;
}
