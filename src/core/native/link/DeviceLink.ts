import type { BleOptions, BleScan, DeviceConfigResultCode, NativeSetUp } from './component';

export interface ConfigLogLine {
  date: string;
  message: string;
}
export interface DeviceConfigResult {
  /** None when the run could not even begin. */
  result: DeviceConfigResultCode | null;
  logList: ConfigLogLine[];
}
export type PhoneSettings = 'wifi' | 'bluetooth' | 'location';
export type WifiSetUp = Pick<BleOptions, 'deviceSn' | 'devicePassword' | 'ssid' | 'password'>;

/** How the phone reaches devices nearby, alike on both platforms. Nothing here asks for a permission. */
export interface DeviceLink {
  isBluetoothOn(): Promise<boolean>;
  isLocationOn(): Promise<boolean>;
  /** Empty without Wi-Fi, and when the phone may not tell. */
  getWifiName(): Promise<string>;
  /** Whether that Wi-Fi wants a password; iPhones do not tell. */
  isPasswordWanted(wifiName: string): Promise<boolean>;
  openSettings(settings: PhoneSettings): Promise<unknown>;
  /** iPhones ask once whether the app may speak to devices in the local network. */
  askForLocalNetwork(): void;
  /** iPhones tell whether Bluetooth is on only after this. */
  watchBluetooth(): void;

  /** A screen of the component's own, which ends with the event "Quorvel_Config". */
  openNativeScreen(setUp: NativeSetUp): void;
  /** On iPhones alone; Android's closes itself. */
  closeNativeScreen(): void;

  /** Over Bluetooth; nothing when Bluetooth stays off. */
  checkPassword(deviceSn: string, devicePassword: string): Promise<DeviceConfigResultCode | null>;
  stopPasswordCheck(): Promise<unknown>;

  /** Over the Wi-Fi of the device, which the phone has joined. */
  configureOverWifi(setUp: WifiSetUp): Promise<DeviceConfigResult>;
  stopWifi(): Promise<unknown>;

  runOverBluetooth(options: BleOptions): Promise<DeviceConfigResult>;
  stopBluetooth(): Promise<unknown>;

  /** What the component has found, in its own words. */
  scan(scan: BleScan): Promise<unknown>;
  stopScan(): Promise<unknown>;
}
