import { UnitField } from '@/config/unitFields';
import { findFieldValue } from '../model/fields';
import type { DeviceNetworkInfo } from '../model/records';
import type { DeviceStatusInfo } from './model';
import { findNewestData } from './reports';

const MOBILE_DATA = '1005';

export function transformDeviceNetworkInfo(device: Partial<DeviceStatusInfo>): DeviceNetworkInfo {
  const data = findNewestData(device);
  const dataMode = findFieldValue(data, UnitField.RUNNING_MODE)?.orgValue ?? null;
  return {
    wifi: findFieldValue(data, UnitField.WIFI)?.value ?? null,
    ip: findFieldValue(data, UnitField.IP_ADDRESS)?.value ?? null,
    dataMode,
    useMobileData: dataMode === MOBILE_DATA,
  };
}
