import { type Permission, PermissionsAndroid } from 'react-native';
import type { TextKey } from './i18n';

const { PERMISSIONS } = PermissionsAndroid;
const ANDROID_12 = 31;
const ANDROID_13 = 33;

export type Feature = 'bluetooth' | 'camera' | 'gallery' | 'location' | 'write' | 'call';

/** What Android asks for each feature, by its API level. */
export const androidPermissions: Record<Feature, (level: number) => Permission[]> = {
  bluetooth: (level) =>
    level >= ANDROID_12 ? [PERMISSIONS.BLUETOOTH_SCAN, PERMISSIONS.BLUETOOTH_CONNECT] : [],
  camera: () => [PERMISSIONS.CAMERA],
  gallery: () => [],
  location: (level) => [
    PERMISSIONS.ACCESS_FINE_LOCATION,
    ...(level >= ANDROID_13 ? [PERMISSIONS.NEARBY_WIFI_DEVICES] : []),
  ],
  write: (level) => (level >= ANDROID_13 ? [] : [PERMISSIONS.WRITE_EXTERNAL_STORAGE]),
  call: () => [PERMISSIONS.CALL_PHONE],
};

/** Why the app needs the feature, told when it is refused for good. */
export const blockedTexts: Record<Feature, TextKey> = {
  bluetooth: 'system_permission18',
  camera: 'system_permission7',
  gallery: 'system_permission26',
  location: 'system_permission3',
  write: 'system_permission15',
  call: 'system_permission21',
};
export const nearbyDevicesText: TextKey = 'permission_nearly_device_disable_tips';

/** What Android shows beside its question to somebody who has refused it before. */
export const permissionTips: Partial<Record<Permission, TextKey>> = {
  [PERMISSIONS.ACCESS_FINE_LOCATION]: 'system_permission_manage_desc1',
  [PERMISSIONS.WRITE_EXTERNAL_STORAGE]: 'system_permission_manage_desc3',
  [PERMISSIONS.CAMERA]: 'system_permission_manage_desc4',
  [PERMISSIONS.CALL_PHONE]: 'system_permission_manage_desc6',
};
