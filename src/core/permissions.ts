import { Linking, PermissionsAndroid, Platform } from 'react-native';
import { AlertButtonType, HudUtil } from './hud';
import { i18nt, type TextKey } from './i18n';
import {
  androidPermissions,
  blockedTexts,
  type Feature,
  nearbyDevicesText,
  permissionTips,
} from './permissionFeatures';

const { RESULTS, PERMISSIONS } = PermissionsAndroid;

/** Refused for good, the system asks no more: only its settings can change that. */
export function showPermissionAlert(
  message: TextKey,
  openSettings: () => unknown = () => Linking.openSettings(),
) {
  HudUtil.showAlert({
    title: i18nt('notice_please'),
    message: i18nt(message),
    actionList: [
      { title: i18nt('cancel'), type: AlertButtonType.CANCEL },
      {
        title: i18nt('system_permission4'),
        type: AlertButtonType.CONFIRM,
        onPress: () => void openSettings(),
      },
    ],
  });
}

/** One request for all that a feature needs: Android answers only one at a time. */
async function askAndroid(feature: Feature): Promise<boolean> {
  const permissions = androidPermissions[feature](Number(Platform.Version));
  const isGranted = await Promise.all(permissions.map((permission) => PermissionsAndroid.check(permission)));
  const missing = permissions.filter((_, i) => !isGranted[i]);
  const [first] = missing;
  if (!first) return true;

  const tip = permissionTips[first];
  const results =
    missing.length === 1 && tip
      ? {
          [first]: await PermissionsAndroid.request(first, {
            title: i18nt('permission_tip_title'),
            message: i18nt(tip),
            buttonPositive: i18nt('i_know'),
          }),
        }
      : await PermissionsAndroid.requestMultiple(missing);

  const blocked = missing.filter((permission) => results[permission] === RESULTS.NEVER_ASK_AGAIN);
  const messages = blocked.map((permission) =>
    permission === PERMISSIONS.NEARBY_WIFI_DEVICES ? nearbyDevicesText : blockedTexts[feature],
  );
  for (const message of new Set(messages)) showPermissionAlert(message);
  return missing.every((permission) => results[permission] === RESULTS.GRANTED);
}

interface IosAnswer {
  granted: boolean;
  canAskAgain: boolean;
}
/** iOS asks for Bluetooth by itself when the device set-up first uses it, and never for calls. */
const askIos: Partial<Record<Feature, () => Promise<IosAnswer>>> = {
  camera: async () => (await import('expo-camera')).Camera.requestCameraPermissionsAsync(),
  gallery: async () => (await import('expo-image-picker')).requestMediaLibraryPermissionsAsync(),
  write: async () => (await import('expo-image-picker')).requestMediaLibraryPermissionsAsync(true),
  location: async () => (await import('expo-location')).requestForegroundPermissionsAsync(),
};

async function ask(feature: Feature): Promise<boolean> {
  if (Platform.OS === 'android') return askAndroid(feature);
  const answer = await askIos[feature]?.();
  if (answer && !answer.granted && !answer.canAskAgain) showPermissionAlert(blockedTexts[feature]);
  return answer?.granted ?? true;
}

export const checkAndRequestPermissionForBluetooth = () => ask('bluetooth');
export const checkAndRequestPermissionForCamera = () => ask('camera');
export const checkAndRequestPermissionForGallery = () => ask('gallery');
export const checkAndRequestPermissionForLocation = () => ask('location');
/** The name of the joined network tells where the phone is. */
export const checkAndRequestPermissionForWifi = () => ask('location');
export const checkAndRequestPermissionForWrite = () => ask('write');
export const checkAndRequestPermissionForCall = () => ask('call');

/** Never asks the user. */
export async function checkLocationPermission(): Promise<boolean> {
  if (Platform.OS === 'android') return PermissionsAndroid.check(PERMISSIONS.ACCESS_FINE_LOCATION);
  return (await (await import('expo-location')).getForegroundPermissionsAsync()).granted;
}
