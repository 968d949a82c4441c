import type { BleOptions, BleScan, DeviceConfigResultCode, NativeSetUp } from './component';

export interface ConfigLogLine {
  date: string;
  message: string;
}
export interface DeviceConfigResult {
  /** Null if the operation could not start. */
  result: DeviceConfigResultCode | null;
  logList: ConfigLogLine[];
}
export type PhoneSettings = 'wifi' | 'bluetooth' | 'location';
export type WifiSetUp = Pick<BleOptions, 'deviceSn' | 'devicePassword' | 'ssid' | 'password'>;

/** Access to devices nearby, the same on both platforms. Callers ask for permissions first. */
export interface DeviceLink {
  isBluetoothOn(): Promise<boolean>;
  isLocationOn(): Promise<boolean>;
  /** Empty without Wi-Fi or without the permission to read it. */
  getWifiName(): Promise<string>;
  /** Whether a Wi-Fi needs a password. iPhones do not know. */
  isPasswordWanted(wifiName: string): Promise<boolean>;
  openSettings(settings: PhoneSettings): Promise<unknown>;
  /** Makes iPhones ask for access to the local network. They ask only once. */
  askForLocalNetwork(): void;
  /** iPhones only. */
  watchBluetooth(): void;

  /** Opens a screen of the native component. It ends with the event "Quorvel_Config". */
  openNativeScreen(setUp: NativeSetUp): void;
  /** iPhones only: on Android the screen closes by itself. */
  closeNativeScreen(): void;

  /** Checks over Bluetooth. Returns null if Bluetooth stays off. */
  checkPassword(deviceSn: string, devicePassword: string): Promise<DeviceConfigResultCode | null>;
  stopPasswordCheck(): Promise<unknown>;

  /** Configures a device over its own Wi-Fi. The phone must have joined it. */
  configureOverWifi(setUp: WifiSetUp): Promise<DeviceConfigResult>;
  stopWifi(): Promise<unknown>;

  runOverBluetooth(options: BleOptions): Promise<DeviceConfigResult>;
  stopBluetooth(): Promise<unknown>;

  /** Returns the component's own list of found devices. */
  scan(scan: BleScan): Promise<unknown>;
  stopScan(): Promise<unknown>;
}
