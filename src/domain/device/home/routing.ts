import { AppConfig } from '@/config/AppConfig';
import { getDeviceControlUrl } from '@/core/environment';
import { showRemoteControl } from '@/core/native/deviceHandOffs';
import {
  type Navigation,
  navigateByMerge,
  navigateByRoot,
  popToAndPushActionByRoot,
} from '@/core/navigation/navigation';
import { pause } from '@/core/session';
import { checkDeviceBrandIsBrimwick, type DeviceBrand } from '../model/brands';
import { parseDeviceType } from '../model/deviceTypes';
import type { DeviceId, DeviceListItem, OpenedDevice } from '../model/records';

// ---- The home screen of a device ----

/** Parameters of all device home screens. */
export interface DeviceHomeParams {
  deviceId: DeviceId;
  deviceSn?: string | null;
  device: Partial<OpenedDevice>;
}
export interface DeviceMoreInfoParams extends Pick<Partial<DeviceListItem>, 'deviceType' | 'deviceName'> {
  deviceId: DeviceId;
  deviceSn?: string | null;
}
declare module '@/core/navigation/params' {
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
  await pause(process.env.EXPO_OS === 'ios' ? NATIVE_DELAY_MS : 0);
  if (showRemoteControl(url)) return;
  navigateByRoot('WebviewPage', {
    url,
    headerShown: false,
    isOwnHostOnly: true,
    javaScriptInvocatedAfterLoadEnd: BACK_SCRIPT,
  });
}
