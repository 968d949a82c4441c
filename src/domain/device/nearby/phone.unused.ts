import { withDeviceLink } from '@/core/native/link/findDeviceLink';
import { checkAndRequestPermissionForWifi } from '@/core/phone/permissions';
import { ACCESS_POINT } from './phone';

export const startMonitorBluetooth = () =>
  withDeviceLink<void>(undefined, async (link) => link.watchBluetooth());

export async function checkWifiIsNeedPassword(wifiName: string): Promise<boolean> {
  if (!(await checkAndRequestPermissionForWifi())) return false;
  return withDeviceLink(false, (link) => link.isPasswordWanted(wifiName));
}

/**
 * Reads the serial number from a Bluetooth name, which has the same form as the Wi-Fi's name. Empty for other
 * names.
 */
export const parseDeviceSnByBleName = (name = ''): string =>
  name.startsWith(ACCESS_POINT) ? name.slice(ACCESS_POINT.length) : '';
