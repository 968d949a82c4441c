import { Platform } from 'react-native';
import {
  checkLocationAccuracy,
  checkMultiple,
  checkNotifications,
  openSettings,
  PERMISSIONS,
  type Permission,
  type PermissionStatus,
  RESULTS,
  requestMultiple,
  requestNotifications,
} from 'react-native-permissions';
import { HudUtil } from '../hud';
import { i18nt, type TextKey } from '../i18n';
import { nativeModule } from '../native/modules';
import { createQueue } from '../withinTime';
import { checkIsAndroid12, checkIsAndroid13 } from './appInfo';

const { ANDROID, IOS } = PERMISSIONS;

interface Feature {
  ios: Permission[];
  android(): Permission[];
  /** True if one of the permissions will do. */
  isOneEnough?: boolean;
  /** Explains why the app needs the permission, once it is refused for good. */
  blockedText: TextKey;
}

/** Android 12 only asks for the exact position together with the approximate one. People may choose either. */
const POSITION = [ANDROID.ACCESS_FINE_LOCATION, ANDROID.ACCESS_COARSE_LOCATION];

export const features = {
  bluetooth: {
    ios: [IOS.BLUETOOTH],
    android: () => (checkIsAndroid12() ? [ANDROID.BLUETOOTH_SCAN, ANDROID.BLUETOOTH_CONNECT] : []),
    blockedText: 'system_permission18',
  },
  camera: { ios: [IOS.CAMERA], android: () => [ANDROID.CAMERA], blockedText: 'system_permission7' },
  gallery: { ios: [IOS.PHOTO_LIBRARY], android: () => [], blockedText: 'system_permission26' },
  location: {
    ios: [IOS.LOCATION_WHEN_IN_USE],
    android: () => POSITION,
    isOneEnough: true,
    blockedText: 'system_permission3',
  },
  /** The name of a Wi-Fi reveals the phone's exact position. */
  wifi: {
    ios: [IOS.LOCATION_WHEN_IN_USE],
    android: () => (checkIsAndroid13() ? [...POSITION, ANDROID.NEARBY_WIFI_DEVICES] : POSITION),
    blockedText: 'system_permission3',
  },
  write: {
    ios: [IOS.PHOTO_LIBRARY_ADD_ONLY],
    android: () => (checkIsAndroid13() ? [] : [ANDROID.WRITE_EXTERNAL_STORAGE]),
    blockedText: 'system_permission15',
  },
  call: { ios: [], android: () => [ANDROID.CALL_PHONE], blockedText: 'system_permission21' },
} satisfies Record<string, Feature>;

/** The library has no constant for this permission and requests it separately. */
const POST_NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

/** Explanations that Android users read before they are asked again. */
const explanations: Record<string, TextKey | undefined> = {
  [ANDROID.ACCESS_FINE_LOCATION]: 'system_permission_manage_desc1',
  [ANDROID.READ_EXTERNAL_STORAGE]: 'system_permission_manage_desc2',
  [ANDROID.WRITE_EXTERNAL_STORAGE]: 'system_permission_manage_desc3',
  [ANDROID.CAMERA]: 'system_permission_manage_desc4',
  [ANDROID.BLUETOOTH_SCAN]: 'system_permission_manage_desc5',
  [ANDROID.BLUETOOTH_CONNECT]: 'system_permission_manage_desc5',
  [ANDROID.CALL_PHONE]: 'system_permission_manage_desc6',
  [ANDROID.NEARBY_WIFI_DEVICES]: 'permission_nearly_device_desc',
  [POST_NOTIFICATIONS]: 'permission_post_notifications_manage_desc',
};

interface Memory {
  shouldShowRequestRationale(permission: string): Promise<boolean>;
}
/** Explains a permission that was refused before, before asking again. The library can check only one at a time. */
async function explain(permissions: string[]): Promise<void> {
  const memory = Platform.OS === 'android' ? nativeModule<Memory>('RNPermissions') : undefined;
  if (!memory) return;
  const wasRefused = await Promise.all(permissions.map((each) => memory.shouldShowRequestRationale(each)));
  const reasons = new Set(permissions.flatMap((each, i) => (wasRefused[i] && explanations[each]) || []));
  const message = [...reasons].map(i18nt).join('\n');
  if (message) await HudUtil.tell({ title: i18nt('permission_tip_title'), message });
}

/** Offers the phone's settings, the only way to grant a permission that was refused for good. */
async function offerSettings(message: TextKey, settings: 'application' | 'notifications' = 'application') {
  const question = {
    title: i18nt('notice_please'),
    message: i18nt(message),
    confirmText: i18nt('system_permission4'),
    // Some pages open the next one without the permission.
    isOfPage: false,
  };
  if (await HudUtil.ask(question)) await openSettings(settings).catch(() => {});
}

const getNeeded = ({ ios, android }: Feature): Permission[] => (Platform.OS === 'ios' ? ios : android());

const isAllowed = (feature: Feature, missing: Permission[]): boolean =>
  missing.length < (feature.isOneEnough ? getNeeded(feature).length : 1);

/** On iOS people may grant a part, such as some of their pictures. */
const isEnough = (status: PermissionStatus | undefined): boolean =>
  status === RESULTS.GRANTED || status === RESULTS.LIMITED;

/** Android asks people one question at a time. Those that come meanwhile are never answered. */
const inTurn = createQueue(60_000);

export async function ask(feature: Feature, isOffering = true): Promise<boolean> {
  const needed = getNeeded(feature);
  const states = await checkMultiple(needed);
  const missing = needed.filter((permission) => states[permission] !== RESULTS.GRANTED);
  if (isAllowed(feature, missing)) return true;

  await explain(missing);
  const answers = await inTurn(() => requestMultiple(missing));
  // While Bluetooth is off, iPhones answer "unavailable" even if people have just allowed it.
  const now = await checkMultiple(missing);
  const refused = missing.filter(
    (permission) => !isEnough(answers[permission]) && !isEnough(now[permission]),
  );
  if (isAllowed(feature, refused)) return true;

  const blocked = refused.filter((permission) => answers[permission] === RESULTS.BLOCKED);
  const messages = blocked.map((permission) =>
    permission === ANDROID.NEARBY_WIFI_DEVICES
      ? 'permission_nearly_device_disable_tips'
      : feature.blockedText,
  );
  if (isOffering) for (const message of new Set(messages)) void offerSettings(message);
  return false;
}

/** Never asks the user. */
async function isGranted(feature: Feature): Promise<boolean> {
  const needed = getNeeded(feature);
  const states = await checkMultiple(needed);
  const missing = needed.filter((permission) => !isEnough(states[permission]));
  return isAllowed(feature, missing);
}
export const checkBluetoothPermission = () => isGranted(features.bluetooth);
export const checkCameraPermission = () => isGranted(features.camera);
export const checkLocationPermission = () => isGranted(features.location);
export const checkWifiPermission = () => isGranted(features.wifi);
/** On iPhones people can allow the position and keep the exact one to themselves. */
export const checkExactPosition = async (): Promise<boolean> =>
  Platform.OS !== 'ios' || (await checkLocationAccuracy().catch(() => 'full')) === 'full';

export const checkAndRequestPermissionForBluetooth = () => ask(features.bluetooth);
export const checkAndRequestPermissionForCamera = () => ask(features.camera);
/** Before Android 10 (29), expo-image-picker opens the phone's camera app only if it may store files, too. */
export const checkAndRequestPermissionForTakePhoto = async () => {
  const isStoring = Platform.OS === 'android' && Platform.Version < 29;
  return (await ask(features.camera)) && (!isStoring || ask(features.write));
};
export const checkAndRequestPermissionForGallery = () => ask(features.gallery);
/** `isOffering`: whether to offer the phone's settings to those who have refused it for good. */
export const checkAndRequestPermissionForLocation = (isOffering = true) => ask(features.location, isOffering);
export const checkAndRequestPermissionForWifi = () => ask(features.wifi);
export const checkAndRequestPermissionForCall = () => ask(features.call);

/** Asks after signing in. A refusal has no consequence. */
export async function requestPermissionForNotifications(): Promise<void> {
  if (isEnough((await checkNotifications()).status)) return;
  await explain([POST_NOTIFICATIONS]);
  await inTurn(() => requestNotifications(['alert', 'badge', 'sound']));
}

/** Tells people who want push notifications that the phone's settings block them. */
export async function checkAndRequestPermissionNotifications(): Promise<void> {
  // The settings of iPhones offer notifications only after the app has asked once.
  if (Platform.OS === 'ios') await requestPermissionForNotifications();
  const { status } = await checkNotifications();
  if (!isEnough(status)) void offerSettings('permission_post_notifications_disable_tips', 'notifications');
}
