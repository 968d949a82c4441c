import { Platform } from 'react-native';
import { nativeModule } from './modules';

/** Calls that hand a device over to screens of the maker's native component. */

interface AndroidModule {
  startLocalMode(
    deviceSn: string,
    devicePassword: string,
    deviceTypeKey: string,
    localCommMode: string,
    language: string,
    userId: string,
    host: string,
    token: string | null,
    debugSensor: string,
    flag: '1',
  ): void;
}
interface IosModule {
  addLocalControlWithSn(
    deviceSn: string,
    devicePassword: string,
    localCommMode: string,
    language: string,
    host: string,
    userId: string | null,
    token: string | null,
    flag: '1',
  ): void;
  addRemoteControlEvent(address: string): void;
}

const onAndroid = () =>
  Platform.OS === 'android' ? nativeModule<AndroidModule>('NativeNavigateModule') : undefined;
const onIos = () => (Platform.OS === 'ios' ? nativeModule<IosModule>('DeviceManager') : undefined);

export interface LocalMode {
  deviceSn: string;
  devicePassword: string;
  deviceTypeKey: string;
  localCommMode: string;
  language: string;
  userId: string;
  host: string;
  token: string | null;
  debugSensor: string;
}

/** Opens the direct connection to a device. Returns false if this phone cannot do it. */
export function startLocalMode(mode: LocalMode): boolean {
  const { deviceSn, devicePassword, deviceTypeKey, localCommMode, language, userId, host, token } = mode;
  const [android, ios] = [onAndroid(), onIos()];
  android?.startLocalMode?.(
    deviceSn,
    devicePassword,
    deviceTypeKey,
    localCommMode,
    language,
    userId,
    host,
    token,
    mode.debugSensor,
    '1',
  );
  ios?.addLocalControlWithSn?.(
    deviceSn,
    devicePassword,
    localCommMode,
    language,
    host,
    userId || null,
    token,
    '1',
  );
  return Boolean(android?.startLocalMode || ios?.addLocalControlWithSn);
}

/** Opens the remote control page natively. Returns false if the app has to show it itself. */
export function showRemoteControl(address: string): boolean {
  const ios = onIos();
  ios?.addRemoteControlEvent?.(address);
  return Boolean(ios?.addRemoteControlEvent);
}

/** An entry in the log of the set-up over Wi-Fi. Android only. */
export interface ConfigLogEntry {
  id: string | number;
}
export const getWifiLogModule = () =>
  nativeModule<{
    /** Maximum number of entries. */
    readLog(count: number): Promise<ConfigLogEntry[]>;
    removeLog(ids: ConfigLogEntry['id'][]): Promise<unknown>;
  }>('WifiLogModule');
