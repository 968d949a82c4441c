import { saveDeviceFirmwareVersionByLocal4List } from './shownFirmware';

export const saveDeviceFirmwareVersionByLocal = (deviceKey: string, versionKey: string): Promise<void> =>
  saveDeviceFirmwareVersionByLocal4List(deviceKey, versionKey ? [versionKey] : []);
