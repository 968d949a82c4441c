import { getCurrentApiInfo } from '@/core/environment';
import { getCurrentLanguage } from '@/core/i18n';
import type { BleOptions } from '@/core/native/link/component';
import type { DeviceConfigResult, WifiSetUp } from '@/core/native/link/DeviceLink';
import { withDeviceLink } from '@/core/native/link/findDeviceLink';
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForWifi,
} from '@/core/phone/permissions';
import { getWholeToken } from '@/core/tokens';
import { DeviceType, parseDeviceTypeByType4Config } from '../model/deviceTypes';
import { checkDeviceIsCanBleConfig, parseDeviceConfigType } from '../model/gateways';
import type { GatewayConfigInfo } from '../products/model';
import { PhoneCode } from './resultCodes';

/** Operations on a nearby device. Only one can run at a time: a new one stops the previous one. */

const noResult: DeviceConfigResult = { result: null, logList: [] };
const refused = (result: number): DeviceConfigResult => ({ result, logList: [] });

// ---- Over the device's own Wi-Fi ----

/** Join the device's Wi-Fi before calling this. */
export async function navToSDKDeviceConfigModule(setUp: WifiSetUp): Promise<DeviceConfigResult> {
  if (!(await checkAndRequestPermissionForWifi())) return refused(PhoneCode.NO_LOCATION_RIGHT);
  return withDeviceLink(noResult, async (link) => {
    await link.stopWifi().catch(() => {});
    return link.configureOverWifi(setUp);
  });
}
export const stopUseSdkDeviceConfig = () => withDeviceLink<unknown>(null, (link) => link.stopWifi());

// ---- Over Bluetooth ----

export type Login = Pick<BleOptions, 'deviceSn' | 'devicePassword'>;
type Change = Login & Partial<Pick<BleOptions, 'isNeedChangeAuth'>>;

const plain: Omit<BleOptions, keyof Login> = {
  ssid: '',
  password: '',
  isOnlyCheckPassword: false,
  isOnlyChangeAuth: false,
  isNeedChangeAuth: false,
  isOpenAuth: true,
  deviceDataMode: 0,
};

/** Only the newest operation is stopped after its answer: a late stop of an earlier one would end this one, too. */
let newest: BleOptions;

async function navToSDKBleConfigModule(options: Login & Partial<BleOptions>): Promise<DeviceConfigResult> {
  if (!(await checkAndRequestPermissionForBluetooth())) return refused(PhoneCode.NO_BLUETOOTH_RIGHT);
  if (!(await checkAndRequestPermissionForWifi())) return refused(PhoneCode.NO_LOCATION_RIGHT);
  const operation = { ...plain, ...options };
  newest = operation;
  return withDeviceLink(noResult, async (link) => {
    const stop = () => link.stopBluetooth().catch(() => {});
    await stop();
    return link.runOverBluetooth(operation).finally(() => {
      if (newest === operation) void stop();
    });
  });
}

export const startUseBleSdk4DeviceConfig = (setUp: WifiSetUp & Change) => navToSDKBleConfigModule(setUp);
/** Callers may still hold the Wi-Fi of a set-up that failed. */
const keepsWifi = { ssid: '', password: '' };
/** Allows or blocks access by the service. */
export const changeDeviceAuthByLocal = (change: Login & Partial<Pick<BleOptions, 'isOpenAuth'>>) =>
  navToSDKBleConfigModule({ ...change, ...keepsWifi, isOnlyChangeAuth: true, isNeedChangeAuth: true });
export const openDeviceAuthByLocal = (login: Login) => changeDeviceAuthByLocal(login);
export const checkDevicePasswordByLocal = (login: Login) =>
  navToSDKBleConfigModule({ ...login, ...keepsWifi, isOnlyCheckPassword: true });
export const useWifiDataModeByLocal = (change: Change) =>
  navToSDKBleConfigModule({ ...change, ...keepsWifi, deviceDataMode: 1 });
export const useMobileDataModeByLocal = (change: Change) =>
  navToSDKBleConfigModule({ ...change, ...keepsWifi, deviceDataMode: 2 });
export const stopUseBleSdk = () => withDeviceLink<unknown>(null, (link) => link.stopBluetooth());

// ---- On the native set-up screen ----

type NativeConfig = Partial<GatewayConfigInfo> & { sn: string; devicePassword: string; userId?: string };

/** The event "Quorvel_Config" reports the end. */
export async function navToNativeDeviceConfigModule({
  sn,
  devicePassword,
  userId = '',
  ...config
}: NativeConfig): Promise<void> {
  const isOverBluetooth = checkDeviceIsCanBleConfig(config.networkingConfig);
  if (isOverBluetooth && !(await checkAndRequestPermissionForBluetooth())) return;
  if (!(await checkAndRequestPermissionForWifi())) return;
  const language = getCurrentLanguage();
  const [token, { hostPort }] = await Promise.all([getWholeToken(), getCurrentApiInfo()]);
  await withDeviceLink<void>(undefined, async (link) =>
    link.openNativeScreen({
      sn,
      devicePassword,
      userId,
      language,
      token,
      host: hostPort,
      deviceTypeKey: parseDeviceTypeByType4Config(config.deviceType).key || DeviceType.COLLECTOR.key,
      wifiFrequency: String(config.wifiFrequency ?? ''),
      networkingConfig: parseDeviceConfigType(config.networkingConfig).value,
      model: config.model ?? '',
      hardwareVersion: config.hardwareVersion ?? '',
      initFirmwareVersion: config.initFirmwareVersion ?? '',
      instructions: (config.instructions ?? []).filter((each) => each.language === language),
    }),
  );
}
