import { EffectActions } from '../../config/EffectActions';
import type { FailureHooks } from '../../store/effects';
import { request } from '../../store/hooks';
import { type Load, markIfDeleted, storeHouse } from '../house/currentHouse';
import type { HouseBasicInfo, HouseId, HouseInfo } from '../house/model/records';
import { isCurrentHouse, markStoreHouseState } from '../house/slice';
import type { HouseDeviceListResult } from './model/records';
import { setDeviceList } from './slice';

/** A house together with its devices. */
export interface HouseStateInfo {
  houseInfo: HouseBasicInfo & HouseInfo;
  /** Both are null if the devices are unknown, which is not the same as having none. */
  deviceCount: number | null;
  deviceInfo: HouseDeviceListResult | null;
}

/** Reloads the current house into the store, with its detail and its devices. */
export const updateHouseInfo =
  (houseId: HouseId, hooks?: FailureHooks): Load<HouseStateInfo> =>
  async (dispatch, getState) => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_STATE, {
      houseId,
      ...hooks,
      onHouseInfo(houseInfo) {
        if (isCurrentHouse(getState(), houseId)) storeHouse(dispatch, houseInfo);
      },
    });
    if (!isCurrentHouse(getState(), houseId)) return null;
    if (answer.isSuccess) {
      const { deviceCount, deviceInfo } = answer.data;
      if (deviceInfo) {
        dispatch(markStoreHouseState({ isNoDevice: deviceCount === 0 }));
        dispatch(setDeviceList(deviceInfo.deviceList));
      }
    } else markIfDeleted(dispatch, answer.data);
    return answer;
  };
