import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt, type TextKey } from '../../../core/i18n';
import { getWifiLogModule } from '../../../core/native/deviceHandOffs';
import { toRecord } from '../../../core/values/json';
import { silent } from '../../../net/client';
import { failure, type Result, success } from '../../../store/effects';
import { tellFailure } from '../../../store/finish';
import { type Asker, request } from '../../../store/hooks';
import type { AppDispatch } from '../../../store/state';
import { wait } from '../../../store/waits';
import { navToNativeLocalModeModule } from '../localMode';
import type { DeviceBrand } from '../model/brands';
import {
  checkDeviceIsNeedCheckPassword,
  checkGatewayIsCanConfig,
  checkIsNeedCheckPasswordByDeviceConfig,
} from '../model/gateways';
import type { DeviceId } from '../model/records';
import { checkDeviceAreaAvailable } from './area';
import type { AddDeviceObjections, GatewayConfigInfo } from './model';

const tell = (message: TextKey) => HudUtil.tell({ title: i18nt('tips'), message: i18nt(message) });

/** Returns the reasons why a device could not be added. */
export const readObjections = (answer: Result<unknown>): AddDeviceObjections =>
  answer.isSuccess ? {} : toRecord(answer.data);

/** For a device whose password has been checked. All others are added with `useAddDevice`. */
export async function addDeviceToHouse(
  ask: Asker,
  device: { houseId: DeviceId; deviceSn: string; deviceBrand?: DeviceBrand | null },
): Promise<Result<{ deviceSn: string; deviceId: null }> | null> {
  const answer = await ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, { ...device, ...silent });
  if (!answer || answer.isSuccess) return answer;
  const { addedByOther, existedInPlant } = readObjections(answer);
  const known = existedInPlant ? 'add_device_tips_2' : 'add_device_tips_3';
  void tellFailure(addedByOther ? 'add_device_tips_1' : known, answer);
  return failure({ deviceSn: device.deviceSn });
}

export interface DeviceCanConfig extends Partial<GatewayConfigInfo> {
  isCanConfig: boolean;
  isSupportInArea: boolean;
}

async function askCanConfig(ask: Asker, deviceSn: string): Promise<Result<DeviceCanConfig> | null> {
  const config = await ask(EffectActions.REQUEST_DEVICE_CONFIG_INFO, { deviceSn, isShowLoading: false });
  if (!config?.isSuccess) return config && failure({ isCanConfig: false, isSupportInArea: true });
  const isCanConfig = checkGatewayIsCanConfig(config.data.communicationMode);
  const area =
    isCanConfig && config.data.isQmtMini
      ? await checkDeviceAreaAvailable(ask, { deviceSn, isShowLoading: false })
      : success({ isSupportInArea: true });
  return area?.isSuccess ? success({ ...config.data, isCanConfig, ...area.data }) : area;
}

/** Checks whether the app can connect a gateway to Wi-Fi in this area. If not, it tells the user why. */
export async function checkDeviceCanConfig(
  ask: Asker,
  { deviceSn, isShowFailedTips = true }: { deviceSn: string; isShowFailedTips?: boolean },
): Promise<Result<DeviceCanConfig> | null> {
  const answer = await wait(() => askCanConfig(ask, deviceSn));
  if (!answer || !isShowFailedTips) return answer;
  if (!answer.isSuccess) HudUtil.showNetAlert();
  else if (!answer.data.isCanConfig) await tell('device_not_support_wifi_config_tips');
  else if (!answer.data.isSupportInArea) await tell('device_not_support_area_tips');
  return answer;
}

export interface DevicePasswordNeed extends Partial<GatewayConfigInfo> {
  isOneDeviceOnePassword: boolean;
  /** True if the password is checked over Bluetooth before the set-up. */
  isNeedCheckPassword: boolean;
  isCanConfig: boolean;
}
export async function checkDeviceNeedCheckPassword(
  ask: Asker,
  {
    isShowLoading = false,
    ...device
  }: { deviceSn: string; childDeviceSn?: string | null; isShowLoading?: boolean },
): Promise<Result<DevicePasswordNeed> | null> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_CONFIG_INFO, { ...device, isShowLoading });
  if (!answer?.isSuccess) return answer;
  const { extend1, networkingConfig, communicationMode } = answer.data;
  const isOneDeviceOnePassword = checkDeviceIsNeedCheckPassword(extend1);
  return success({
    ...answer.data,
    isOneDeviceOnePassword,
    isNeedCheckPassword: isOneDeviceOnePassword && checkIsNeedCheckPasswordByDeviceConfig(networkingConfig),
    isCanConfig: checkGatewayIsCanConfig(communicationMode),
  });
}

/** Starts the local mode, even for a device that the service does not know, or if the service cannot be reached. */
export async function checkDeviceCanLocalMode(
  ask: Asker,
  {
    isShowLoading = true,
    ...device
  }: { deviceSn: string; devicePassword: string; userId?: DeviceId | null; isShowLoading?: boolean },
): Promise<Result<Partial<GatewayConfigInfo>> | null> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_CONFIG_INFO, {
    deviceSn: device.deviceSn,
    isShowLoading,
  });
  if (!answer) return null;
  const config: Partial<GatewayConfigInfo> = answer.isSuccess ? answer.data : {};
  const { deviceType, localCommMode } = config;
  if (config.deviceSn && !localCommMode) {
    HudUtil.showToast(i18nt('local_mode_tips_1'));
    return failure(null);
  }
  void navToNativeLocalModeModule({ ...device, deviceType, localCommMode });
  return success(config);
}

const LOG_ENTRIES_MAX = 80;

/** Uploads the log of the Wi-Fi set-up. Entries stay on the phone until the service has received them. */
export async function updateDeviceConfigLog(dispatch: AppDispatch): Promise<void> {
  const log = getWifiLogModule();
  const entries = (await log?.readLog(LOG_ENTRIES_MAX)) ?? [];
  if (!entries.length) return;
  const logs = entries.map(({ id, ...entry }) => entry);
  const answer = await request(dispatch, EffectActions.REQUEST_UPLOAD_DEVICE_CONFIG_LOG, { logs });
  if (answer.isSuccess) await log?.removeLog(entries.map(({ id }) => id));
}
