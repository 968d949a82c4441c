import { EffectActions } from '@/config/EffectActions';
import { getOnlyHouseInfo, type Load, markIfDeleted, storeHouse } from '@/domain/house/current/currentHouse';
import { isCurrentHouse, markStoreHouseState } from '@/domain/house/current/slice';
import type { HouseBasicInfo, HouseId, HouseInfo } from '@/domain/house/model/records';
import { withNetworkAlert } from '@/net/client';
import { type FailureHooks, failure, type Result, success } from '@/store/effects';
import { request } from '@/store/hooks';
import type { AppDispatch, RootState } from '@/store/state';
import { getSetUpSerials } from '../model/gateways';
import type { DeviceId, DeviceListItem, DeviceTypeValue, HouseDeviceListResult } from '../model/records';
import { forgetConnecting } from './connecting';
import {
  setDeviceControlInfo,
  setDeviceList,
  setDeviceModelInfo,
  setDeviceNewAddedList,
  setGettingDevice,
} from './slice';

/** A house together with its devices. */
export interface HouseStateInfo {
  houseInfo: HouseBasicInfo & HouseInfo;
  /** Both are null if the devices are unknown, which is not the same as having none. */
  deviceCount: number | null;
  deviceInfo: HouseDeviceListResult | null;
}

const keyOf = ({ deviceId, deviceSn }: DeviceListItem) => `${deviceId} ${deviceSn}`;

/**
 * Devices that are gone, perhaps removed by another phone, need another set-up if they come back. Models and rights that
 * could not be loaded this time stay as they were.
 */
const storeDevices =
  ({ deviceList, supportControlInfo }: HouseDeviceListResult) =>
  (dispatch: AppDispatch, getState: () => RootState): void => {
    const former = getState().device.deviceList;
    const present = new Set(deviceList.flatMap(getSetUpSerials));
    const gone = former.flatMap(getSetUpSerials).filter((serial) => !present.has(serial));
    if (gone.length) void forgetConnecting(gone);
    const known = new Map(former.map((device) => [keyOf(device), device]));
    const complete = (device: DeviceListItem): DeviceListItem => {
      const { model, supportControl } = known.get(keyOf(device)) ?? device;
      return {
        ...device,
        model: device.model ?? model,
        supportControl: supportControlInfo ? device.supportControl : supportControl,
      };
    };
    dispatch(setDeviceList(deviceList.map(complete)));
  };

/**
 * Reloads the current house into the store, with its detail and its devices. `getOnlyHouseInfo` is enough for its
 * rights.
 */
export const updateHouseInfo =
  (houseId: HouseId, hooks?: FailureHooks): Load<HouseStateInfo> =>
  async (dispatch, getState) => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_STATE, {
      houseId,
      ...hooks,
      onHouseInfo(houseInfo) {
        if (isCurrentHouse(getState(), houseId)) storeHouse(dispatch, houseId, houseInfo);
      },
    });
    if (!isCurrentHouse(getState(), houseId)) return null;
    if (answer.isSuccess) {
      const { deviceCount, deviceInfo } = answer.data;
      if (deviceInfo) {
        dispatch(markStoreHouseState({ isNoDevice: deviceCount === 0 }));
        dispatch(storeDevices(deviceInfo));
      }
    } else markIfDeleted(dispatch, answer.data);
    return answer;
  };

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
      const { deviceNewList, supportControlInfo, deviceModelInfo } = answer.data;
      dispatch(setDeviceControlInfo(supportControlInfo));
      dispatch(setDeviceModelInfo(deviceModelInfo));
      dispatch(storeDevices(answer.data));
      if (deviceNewList.length) dispatch(setDeviceNewAddedList(deviceNewList));
    }
    if (isCurrent()) dispatch(setGettingDevice(false));
    return answer.isSuccess ? success(answer.data.deviceList) : failure();
  };

/**
 * For lists of devices: reloads the current house with its rights, then the devices that the user may see. `isFailed`
 * means that the devices are unknown because the request failed.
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
