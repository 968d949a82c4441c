import { Linking, Platform } from 'react-native';
import type { PhoneSettings } from '@/core/native/link/DeviceLink';
import { findDeviceLink, withDeviceLink } from '@/core/native/link/findDeviceLink';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForWifi,
  checkBluetoothPermission,
  checkExactPosition,
  checkWifiPermission,
} from '@/core/phone/permissions';

/** State of the phone for connecting to nearby devices. */
export interface PhoneState {
  /** Whether the app may read the Wi-Fi's name, which needs the location permission. */
  isWifiAllowed: boolean;
  /** Otherwise iPhones keep that name to themselves, too. */
  isPositionExact: boolean;
  isBluetoothAllowed: boolean;
  /** Name of the joined Wi-Fi. Empty without one or without permission. */
  ssid: string;
  isBluetoothOn: boolean;
  isLocationOn: boolean;
}

/** Whether this phone can set up devices at all. */
export const checkPhoneCanSetUp = async (): Promise<boolean> => Boolean(await findDeviceLink());

/** Reads the state without asking for permissions. */
export async function readPhoneState(): Promise<PhoneState> {
  const [isWifiAllowed, isBluetoothAllowed, ssid, isBluetoothOn, isLocationOn] = await Promise.all([
    checkWifiPermission(),
    checkBluetoothPermission(),
    withDeviceLink('', (link) => link.getWifiName()),
    withDeviceLink(false, (link) => link.isBluetoothOn()),
    withDeviceLink(false, (link) => link.isLocationOn()),
  ]);
  const isPositionExact = await checkExactPosition();
  const rights = { isWifiAllowed, isPositionExact, isBluetoothAllowed };
  return { ...rights, ssid: ssid || '', isBluetoothOn, isLocationOn };
}

/** Asks for the missing permissions, once each. */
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

/**
 * Opens the settings where people can grant a permission that they have refused. The simulated phone has one
 * page for all settings.
 */
export const openAppSettings = () => (Platform.OS === 'web' ? openSettings('wifi') : Linking.openSettings());

// ---- The device's own Wi-Fi ----

export const ACCESS_POINT = 'AP_';
export const parseApWifiSsidByDeviceSn = (deviceSn: string): string => ACCESS_POINT + deviceSn;

/**
 * True for this device's Wi-Fi, and for that of others if it looks like one: people also call their home's Wi-Fi
 * "AP_Office".
 */
export const checkIsConnectApWifi = (ssid: string, deviceSn: string): boolean =>
  ssid === parseApWifiSsidByDeviceSn(deviceSn) || /^AP_(?=(\D*\d){4})\w{8,}$/.test(ssid);

export const checkIsOnDeviceWifi = async (deviceSn: string): Promise<boolean> =>
  checkIsConnectApWifi((await readPhoneState()).ssid, deviceSn);
