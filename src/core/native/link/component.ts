/**
 * Modules of the maker's native component on each platform. It reaches devices over their own Wi-Fi and over
 * Bluetooth. Results above 0 mean success.
 */
export type DeviceConfigResultCode = number;

/** Parameters of a Bluetooth operation, in the form of Android's module. */
export interface BleOptions {
  deviceSn: string;
  devicePassword: string;
  /** Wi-Fi that the device will join. Empty to keep its current one. */
  ssid: string;
  /** Password of that Wi-Fi. */
  password: string;
  isOnlyCheckPassword: boolean;
  isOnlyChangeAuth: boolean;
  isNeedChangeAuth: boolean;
  isOpenAuth: boolean;
  /** 1: data over Wi-Fi only, 2: over the mobile network as well, 0: no change. */
  deviceDataMode: 0 | 1 | 2;
}

/** Parameters of the native set-up screen. */
export interface NativeSetUp {
  sn: string;
  devicePassword: string;
  deviceTypeKey: string;
  wifiFrequency: string;
  networkingConfig: string;
  model: string;
  hardwareVersion: string;
  initFirmwareVersion: string;
  language: string;
  userId: string;
  host: string;
  token: string | null;
  instructions: object[];
}

/** Search for devices over Bluetooth. Times are in milliseconds; an empty name finds all devices. */
export interface BleScan {
  scanTime: number;
  pushPeriod: number;
  bleName: string;
}

// ---- Android ----

export interface NativeDeviceConfigModule {
  checkBleIsOpened(): Promise<boolean>;
  checkLocationProvider(): Promise<boolean>;
  /** Asks to switch Bluetooth on; nothing or 0 when it stays off. */
  checkAndOpenBle(isAsking: true): Promise<boolean | number | null>;
  /** Empty without Wi-Fi. */
  getCurrentWifiName(): Promise<string>;
  checkWifiIsNeedPassword(name: string): Promise<boolean>;
  openBleSettings(): Promise<unknown>;
  openLocationProvider(): Promise<unknown>;
  openWifiSettings(): Promise<unknown>;

  startCheckDevicePassword(asked: {
    deviceSn: string;
    devicePassword: string;
    checkType: 1;
  }): Promise<DeviceConfigResultCode>;
  stopCheckDevicePassword(): Promise<unknown>;

  /** Resolves to nothing or 0 if the phone is not ready. */
  checkWifiAndInitSdk(): Promise<boolean | number | null>;
  startApConfig(
    sn: string,
    devicePassword: string,
    ssid: string,
    password: string,
  ): Promise<DeviceConfigResultCode>;
  /** JSON of a list of `{date, message}`. */
  getApConfigLog(): Promise<string>;
  /** Above 0 if it has stopped. */
  stopApConfig(): Promise<number>;

  /** Above 0 if the phone is ready, otherwise the code of the obstacle. */
  checkBleAndInitSdk(): Promise<number>;
  startBleConfig(options: BleOptions): Promise<DeviceConfigResultCode>;
  getBleConfigLog(): Promise<string>;
  stopBleConfig(): Promise<number>;
}

export interface NativeBleConfigModule {
  startScanDevice(scan: BleScan): Promise<unknown>;
  stopScanDevice(): Promise<unknown>;
}

export interface NativeNavigateModule {
  startConfig(
    sn: string,
    devicePassword: string,
    deviceTypeKey: string,
    wifiFrequency: string,
    networkingConfig: string,
    model: string,
    hardwareVersion: string,
    initFirmwareVersion: string,
    language: string,
    userId: string,
    host: string,
    token: string | null,
    instructions: object[],
  ): unknown;
}

// ---- iOS ----

export interface DeviceManager {
  /** "1" is on. */
  getBluetoothState(): Promise<string>;
  getWifiName(callback: (name: string) => void): void;
  configLogger(
    sn: string,
    wifiFrequency: string,
    hardwareVersion: string,
    initFirmwareVersion: string,
    model: string,
    networkingConfig: string,
    unused: '',
    language: string,
    userId: string,
    token: string | null,
    host: string,
    instructions: object[],
  ): void;
  startApConfig(sn: string, ssid: string, password: string, callback: ConfigCallback): void;
  startBleConfig(
    sn: string,
    devicePassword: string,
    ssid: string,
    password: string,
    callback: ConfigCallback,
  ): void;
  stopConfigAp(): Promise<unknown>;
  checkLogger(sn: string, password: string, callback: (code: DeviceConfigResultCode) => void): void;
  stopCheckPwd(): void;
  /** Closes the set-up screen. */
  finishConfigLogger(): void;
  /** Makes the component watch whether Bluetooth is on. */
  startMonitorBluetooth(): void;
  /** Asks for the right to speak to devices in the local network. */
  getLocalConnectPermission(): void;
}
type ConfigCallback = (result: DeviceConfigResultCode, logList?: string[]) => void;

/** Kinds of Bluetooth operations. */
export const BleBusinessMode = {
  CONFIG: 1,
  AUTH: 2,
  CONFIG_AUTH: 3,
  MOBILE_DATA: 4,
  WIFI_DATA: 5,
} as const;

export interface BluetoothManager {
  doBleBusinessWithSn(
    sn: string,
    devicePassword: string,
    ssid: string,
    password: string,
    mode: (typeof BleBusinessMode)[keyof typeof BleBusinessMode],
    callback: (result: DeviceConfigResultCode) => void,
  ): void;
  /** JSON of a list of texts. */
  getBleLog(): Promise<string>;
  stopBleBusiness(): Promise<unknown>;
  /** Both times in seconds. */
  startScanDevice(
    name: string | null,
    scanTime: number,
    pushPeriod: number,
    callback: (found: unknown) => void,
  ): void;
}
