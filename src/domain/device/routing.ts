import { AppConfig } from '../../config/AppConfig';
import { EffectActions } from '../../config/EffectActions';
import { getCurrentApiInfo, getDeviceControlUrl } from '../../core/environment';
import { HudUtil } from '../../core/hud';
import { getCurrentLanguage, i18nt } from '../../core/i18n';
import { showRemoteControl, startLocalMode } from '../../core/native/deviceHandOffs';
import {
  type Navigation,
  navigateByMerge,
  navigateByRoot,
  popToAndPushActionByRoot,
} from '../../core/navigation/navigation';
import { wrapperedLocation } from '../../core/phone/location';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForCamera,
  checkAndRequestPermissionForLocation,
  checkAndRequestPermissionForWifi,
} from '../../core/phone/permissions';
import { getWholeToken, getWholeTokenTemp } from '../../core/tokens';
import type { Result } from '../../store/effects';
import type { Asker } from '../../store/hooks';
import { checkDeviceBrandIsBrimwick, type DeviceBrand } from './model/brands';
import { DeviceType, parseDeviceType, parseDeviceTypeByType4Config } from './model/deviceTypes';
import type { DeviceId, DeviceListItem } from './model/records';

// ---- The home screen of a device ----

/** Parameters of all device home screens. */
export interface DeviceHomeParams {
  deviceId: DeviceId;
  deviceSn?: string | null;
  device: Partial<DeviceListItem>;
}
export interface DeviceMoreInfoParams extends Pick<Partial<DeviceListItem>, 'deviceType' | 'deviceName'> {
  deviceId: DeviceId;
  deviceSn?: string | null;
}
declare module '../../core/navigation/params' {
  interface RouteParams extends Record<HomeRoute, DeviceHomeParams> {
    /** Not opened by any control: meters open the list of all values, or the partner brand's home screen. */
    DeviceHomeMeterPage: DeviceHomeParams;
    DeviceMoreInfoPage: DeviceMoreInfoParams;
  }
}

const HOMES = {
  COLLECTOR: 'DeviceHomeLoggerPage',
  INVERTER: 'DeviceHomeInverterPage',
  MICRO_INVERTER: 'DeviceHomeMicroInverterPage',
  BATTERY: 'DeviceHomeBatteryPage',
  OPTIMIZER: 'DeviceHomeOptimizerPage',
  PCS: 'DeviceHomePcsPage',
  MICRO_STORAGE_IN_ONE: 'DeviceHomeMicroStorageSimplePage',
} as const;
const PARTNER_HOMES = {
  MICRO_STORAGE_IN_ONE: 'DeviceHomeMicroStoragePage',
  METER: 'DeviceHomeSmartMeterPage',
  SOCKET: 'DeviceHomeSmartSocketPage',
} as const;
type HomeRoute = (typeof HOMES)[keyof typeof HOMES] | (typeof PARTNER_HOMES)[keyof typeof PARTNER_HOMES];
type DeviceRoute = HomeRoute | 'DeviceMoreInfoPage';
const homes: Partial<Record<string, HomeRoute>> = HOMES;
const partnerHomes: Partial<Record<string, HomeRoute>> = PARTNER_HOMES;

/** Returns the home screen for a type, regardless of the brand. */
export const parseDeviceNextPageName = (type: unknown): DeviceRoute =>
  homes[parseDeviceType(type).key] ?? 'DeviceMoreInfoPage';

/** Some devices of the partner brand have their own home screen. */
export function parseDeviceNextPageNameWithHL(
  type: unknown,
  brand?: DeviceBrand | null,
  brandType?: string | number | null,
): DeviceRoute {
  const isPartner =
    AppConfig.IS_SUPPORT_DEVICE_BRAND && checkDeviceBrandIsBrimwick(brand ?? { type: brandType });
  return (isPartner && partnerHomes[parseDeviceType(type).key]) || parseDeviceNextPageName(type);
}

interface Stack extends Navigation {
  push?(name: string, params?: object): void;
}

/** Opens the home screen of a device. `isPush` puts it on top instead of returning to an open one. */
export function handleDeviceHomePage({
  navigation,
  device,
  isPush = false,
}: {
  navigation: Stack;
  device: Partial<DeviceListItem>;
  isPush?: boolean;
}): void {
  const { deviceId, deviceSn, deviceType, deviceName, brand } = device;
  if (!deviceId) return;
  const route = parseDeviceNextPageNameWithHL(deviceType, null, brand);
  // Clear the list's values, so that the home screen does not show outdated ones.
  const noValues = { generationPower: null, generation: null, generationTotal: null, collectionTime: null };
  const home = { deviceSn, deviceId, device: { ...device, ...noValues } };
  const moreInfo = { deviceSn, deviceId, deviceType, deviceName };
  if (isPush && navigation.push) navigation.push(route, route === 'DeviceMoreInfoPage' ? moreInfo : home);
  else if (route === 'DeviceMoreInfoPage') navigateByMerge(navigation, route, moreInfo);
  else navigateByMerge(navigation, route, home);
}

// ---- Local mode: the phone connects to the device directly ----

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

// ---- Remote control: a web page of the service ----

/** Makes the page report a press of its back button. */
const BACK_SCRIPT = "setFnName('back', 'control.onClickBack')";
/** Waits for the screen transition before opening the native page. */
const NATIVE_DELAY_MS = 500;

/** The address contains the user's token. It must not be stored, and the page must not leave its host. */
export async function navToNativeDeviceCtrlModule(device: {
  productId: string | null;
  deviceId: DeviceId;
  siteId: DeviceId;
}): Promise<void> {
  const url = await getDeviceControlUrl(device);
  if (!url) return popToAndPushActionByRoot('Root', 'LoginPage');
  await new Promise((resolve) => setTimeout(resolve, process.env.EXPO_OS === 'ios' ? NATIVE_DELAY_MS : 0));
  if (showRemoteControl(url)) return;
  navigateByRoot('WebviewPage', {
    url,
    headerShown: false,
    isOwnHostOnly: true,
    javaScriptInvocatedAfterLoadEnd: BACK_SCRIPT,
  });
}

// ---- Areas in which a device may be used ----

/** Without location permission or position the device counts as allowed: only the service can reject it. */
export async function checkDeviceAreaAvailable(
  ask: Asker,
  { deviceSn, isShowLoading = true }: { deviceSn: string; isShowLoading?: boolean },
): Promise<Result<{ isSupportInArea: boolean }> | null> {
  const isAllowed = await checkAndRequestPermissionForLocation();
  const position = isAllowed ? await wrapperedLocation(false).catch(() => null) : null;
  if (!position) return { isSuccess: true, data: { isSupportInArea: true } };
  const { latitude, longitude } = position;
  return ask(EffectActions.REQUEST_CHECK_DEVICE_AREA_AVAILABLE, {
    deviceSn,
    latitude,
    longitude,
    isShowLoading,
  });
}
