import { Linking, Platform } from 'react-native';
import type { PhoneSettings } from '../../../core/native/link/DeviceLink';
import { findDeviceLink, withDeviceLink } from '../../../core/native/link/findDeviceLink';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForWifi,
  checkBluetoothPermission,
  checkWifiPermission,
} from '../../../core/phone/permissions';

/** What the phone brings along for reaching devices nearby. */
export interface PhoneState {
  /** Whether the app may learn the Wi-Fi's name, which tells where the phone is. */
  isWifiAllowed: boolean;
  isBluetoothAllowed: boolean;
  /** Of the joined Wi-Fi; empty without one, and when the phone may not tell. */
  ssid: string;
  isBluetoothOn: boolean;
  isLocationOn: boolean;
}

/** Whether this phone can set up devices at all. */
export const checkPhoneCanSetUp = async (): Promise<boolean> => Boolean(await findDeviceLink());

/** Only reads: people are asked for nothing. */
export async function readPhoneState(): Promise<PhoneState> {
  const [isWifiAllowed, isBluetoothAllowed, ssid, isBluetoothOn, isLocationOn] = await Promise.all([
    checkWifiPermission(),
    checkBluetoothPermission(),
    withDeviceLink('', (link) => link.getWifiName()),
    withDeviceLink(false, (link) => link.isBluetoothOn()),
    withDeviceLink(false, (link) => link.isLocationOn()),
  ]);
  return { isWifiAllowed, isBluetoothAllowed, ssid: ssid || '', isBluetoothOn, isLocationOn };
}

/** Asks for what the phone may not tell yet, once each. */
export async function askForPhoneRights(isOverBluetooth: boolean): Promise<void> {
  await checkAndRequestPermissionForWifi();
  if (isOverBluetooth) await checkAndRequestPermissionForBluetooth();
}

const openSettings = async (settings: PhoneSettings): Promise<void> =>
  void (await withDeviceLink<unknown>(null, (link) => link.openSettings(settings)));

export const openBleSettings = () => openSettings('bluetooth');
export async function openLocationProvider(): Promise<void> {
  if (await checkAndRequestPermissionForWifi()) await openSettings('location');
}
export async function openWifiSettings(): Promise<void> {
  if (await checkAndRequestPermissionForWifi()) await openSettings('wifi');
}

/** Where people grant what they have refused for good. The phone that a browser simulates has one page for all. */
export const openAppSettings = () => (Platform.OS === 'web' ? openSettings('wifi') : Linking.openSettings());

// ---- The device's own Wi-Fi ----

const ACCESS_POINT = 'AP_';
export const parseApWifiSsidByDeviceSn = (deviceSn = ''): string => ACCESS_POINT + deviceSn;

/** Without a serial number that of any device counts. */
export const checkIsConnectApWifi = (ssid: string, deviceSn?: string): boolean =>
  ssid.startsWith(parseApWifiSsidByDeviceSn(deviceSn));

// ---- Called by nothing yet ----

export const startMonitorBluetooth = () =>
  withDeviceLink<void>(undefined, async (link) => link.watchBluetooth());

export async function checkWifiIsNeedPassword(wifiName: string): Promise<boolean> {
  if (!(await checkAndRequestPermissionForWifi())) return false;
  return withDeviceLink(false, (link) => link.isPasswordWanted(wifiName));
}

/** Over Bluetooth a device goes by the same name; empty for anything else. */
export const parseDeviceSnByBleName = (name = ''): string =>
  name.startsWith(ACCESS_POINT) ? name.slice(ACCESS_POINT.length) : '';
