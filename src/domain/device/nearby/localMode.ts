import { AppConfig } from '@/config/AppConfig';
import { getCurrentApiInfo } from '@/core/environment';
import { HudUtil } from '@/core/hud';
import { getCurrentLanguage, i18nt } from '@/core/i18n';
import { startLocalMode } from '@/core/native/deviceHandOffs';
import { type Navigation, navigateByMerge } from '@/core/navigation/navigation';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForWifi,
} from '@/core/phone/permissions';
import { getWholeToken, getWholeTokenTemp } from '@/core/tokens';
import { DeviceType, parseDeviceTypeByType4Config } from '../model/deviceTypes';
import type { DeviceId } from '../model/records';

/** Opens the scanner for the device's serial number and password. */
export async function handleLocalMode({
  navigation,
  userId,
}: {
  navigation: Navigation;
  userId?: DeviceId | null;
}): Promise<void> {
  await checkAndRequestPermissionForCamera();
  if (!(await checkAndRequestPermissionForWifi()) || !(await checkAndRequestPermissionForBluetooth())) return;
  navigateByMerge(navigation, 'ScanCodePage', { actionType: AppConfig.SCAN_CODE_ACTION.LOCAL_MODE, userId });
}

export async function navToNativeLocalModeModule({
  deviceSn,
  devicePassword,
  deviceType,
  localCommMode,
  userId,
  debugSensor = '',
}: {
  deviceSn: string;
  devicePassword: string;
  deviceType?: unknown;
  localCommMode?: string | null;
  userId?: DeviceId | null;
  debugSensor?: string;
}): Promise<void> {
  await checkAndRequestPermissionForCamera();
  await checkAndRequestPermissionForWifi();
  await checkAndRequestPermissionForBluetooth();
  const isStarted = startLocalMode({
    deviceSn,
    devicePassword,
    deviceTypeKey: parseDeviceTypeByType4Config(deviceType).key || DeviceType.COLLECTOR.key,
    localCommMode: localCommMode ?? '',
    language: getCurrentLanguage(),
    userId: String(userId ?? ''),
    host: (await getCurrentApiInfo()).hostPort,
    token: (await getWholeToken()) ?? (await getWholeTokenTemp()),
    debugSensor,
  });
  if (!isStarted) HudUtil.showToast(i18nt('own_phone_no_local'));
}
