import type { BleScan } from '@/core/native/link/component';
import { withDeviceLink } from '@/core/native/link/findDeviceLink';
import { checkAndRequestPermissionForBluetooth } from '@/core/phone/permissions';
import { changeDeviceAuthByLocal, type Login } from './operations';

export const closeDeviceAuthByLocal = (login: Login) =>
  changeDeviceAuthByLocal({ ...login, isOpenAuth: false });

/** Returns nearby Bluetooth devices in the form of the native component, or null without permission. */
export async function startScanBleDevice({
  scanTime = 10_000,
  pushPeriod = 2000,
  bleName = '',
}: Partial<BleScan> = {}): Promise<unknown> {
  if (!(await checkAndRequestPermissionForBluetooth())) return null;
  return withDeviceLink<unknown>(null, (link) => link.scan({ scanTime, pushPeriod, bleName }));
}
export const stopScanBleDevice = () => withDeviceLink<unknown>(null, (link) => link.stopScan());

export const cancelWifiConfig = () =>
  withDeviceLink<void>(undefined, async (link) => link.closeNativeScreen());
