import { EffectActions } from '../../config/EffectActions';
import { HudUtil } from '../../core/hud';
import { i18nt, type TextKey } from '../../core/i18n';
import { getWifiLogModule } from '../../core/native/deviceHandOffs';
import { toRecord } from '../../core/values/json';
import { silent, withNetworkAlert } from '../../net/client';
import { type FailureHooks, failure, type Result, success } from '../../store/effects';
import { tellFailure } from '../../store/finish';
import { type Asker, request } from '../../store/hooks';
import type { AppDispatch, RootState } from '../../store/state';
import { wait } from '../../store/waits';
import { getOnlyHouseInfo } from '../house/currentHouse';
import { isCurrentHouse, markStoreHouseState } from '../house/slice';
import { checkDeviceIsAccessory, type DeviceBrand } from './model/brands';
import { checkDeviceIsGateway, checkDeviceIsVirtual } from './model/deviceTypes';
import {
  checkDeviceIsNeedCheckPassword,
  checkGatewayIsCanConfig,
  checkIsNeedCheckPasswordByDeviceConfig,
  findGateway,
} from './model/gateways';
import type { DeviceId, DeviceListItem, DeviceTypeValue } from './model/records';
import { checkDeviceAreaAvailable, navToNativeLocalModeModule } from './routing';
import type { AddDeviceObjections, GatewayConfigInfo } from './setup/model';
import {
  setDeviceControlInfo,
  setDeviceList,
  setDeviceModelInfo,
  setDeviceNewAddedList,
  setGettingDevice,
} from './slice';

/** Requests of screens that take several steps or have messages of their own. */

// ---- Loading into the store ----

interface DeviceListRequest extends FailureHooks {
  houseId: DeviceId;
  deviceType?: DeviceTypeValue;
  /** Marks the store's list as loading meanwhile. */
  needRefreshState?: boolean;
  needControlInfo?: boolean;
}
/** Reloads the devices into the store, unless the user has switched to another house meanwhile. */
export const requestDeviceList =
  ({ needRefreshState = false, ...asked }: DeviceListRequest) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Result<DeviceListItem[]>> => {
    const isCurrent = () => isCurrentHouse(getState(), asked.houseId);
    if (needRefreshState) dispatch(setGettingDevice(true));
    const answer = await request(dispatch, EffectActions.REQUEST_DEVICE_LIST, {
      ...withNetworkAlert,
      ...asked,
    });
    if (answer.isSuccess && isCurrent()) {
      const { deviceList, deviceNewList, supportControlInfo, deviceModelInfo } = answer.data;
      dispatch(setDeviceControlInfo(supportControlInfo));
      dispatch(setDeviceModelInfo(deviceModelInfo));
      dispatch(setDeviceList(deviceList));
      if (deviceNewList.length) dispatch(setDeviceNewAddedList(deviceNewList));
    }
    if (isCurrent()) dispatch(setGettingDevice(false));
    return answer.isSuccess ? success(answer.data.deviceList) : failure();
  };

/**
 * Reloads the current house with its rights, then the devices that the user may see. `isFailed` means that the
 * devices are unknown because the request failed.
 */
export const refreshHouseDevices =
  (houseId: DeviceId, hooks?: FailureHooks) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<{ isFailed: boolean }> => {
    const house = await dispatch(getOnlyHouseInfo(houseId, hooks));
    if (!house) return { isFailed: false };
    if (!house.isSuccess || getState().house.permission?.isDeviceListVisible === false) {
      dispatch(setGettingDevice(false));
      return { isFailed: !house.isSuccess };
    }
    const devices = await dispatch(requestDeviceList({ houseId, needControlInfo: true, ...hooks }));
    if (devices.isSuccess && isCurrentHouse(getState(), houseId))
      dispatch(markStoreHouseState({ isNoDevice: devices.data.length === 0 }));
    return { isFailed: !devices.isSuccess };
  };

// ---- Setting up a gateway ----

const tell = (message: TextKey) => HudUtil.tell({ title: i18nt('tips'), message: i18nt(message) });

/** Returns the reasons why a device could not be added. */
export const readObjections = (answer: Result<unknown>): AddDeviceObjections =>
  answer.isSuccess ? {} : toRecord(answer.data);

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

// ---- Device ids for requests ----

/** Returns the gateway through which a device is set up. */
export function parseDeviceConfigInfo(device: Partial<DeviceListItem>) {
  const { gatewaySn, gatewayId } = findGateway(device);
  const { deviceSn, deviceType, deviceName } = device;
  return { deviceSn: gatewaySn, deviceId: gatewayId, deviceType, deviceName, childDeviceSn: deviceSn };
}

/** Returns the id to delete: the gateway's, if the device reports through one. */
export function parseDeleteDeviceRealId(device: Partial<DeviceListItem>): DeviceId | null | undefined {
  const { deviceId, deviceType, brand, parentId, gatewayId } = device;
  if (checkDeviceIsVirtual(device)) return gatewayId || parentId;
  if (checkDeviceIsAccessory(deviceType, { type: brand })) return parentId || deviceId;
  return checkDeviceIsGateway(deviceType) ? deviceId : gatewayId || deviceId;
}
