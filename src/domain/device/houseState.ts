import { EffectActions } from '../../config/EffectActions';
import { silent } from '../../net/client';
import { type ReadHooks, type Result, success } from '../../store/effects';
import { request } from '../../store/hooks';
import { fetchHouseBasicInfo, fetchHouseDetailInfo, type OfHouse } from '../house/api/houses';
import { type Load, markIfDeleted, storeHouse } from '../house/currentHouse';
import type { HouseBasicInfo, HouseId, HouseInfo } from '../house/model/records';
import { isCurrentHouse, markStoreHouseState } from '../house/slice';
import type { HouseDeviceListResult } from './model/records';
import { setDeviceList } from './slice';
import { requestHouseDeviceList } from './workers/devices';

/** A house together with its devices. */

export interface HouseStateInfo {
  houseInfo: HouseBasicInfo & HouseInfo;
  /** These two are null when the devices are not known, which is not the same as having none. */
  deviceCount: number | null;
  deviceInfo: HouseDeviceListResult | null;
}

/** All that screens need of a house. Without its own record there is none; the rest may be missing. */
export async function getHouseState({
  houseId,
  onHouseInfo,
  signal,
}: OfHouse & {
  /** Told of the house's own record, which is there before its devices. */
  onHouseInfo?(houseInfo: HouseStateInfo['houseInfo']): void;
} & ReadHooks): Promise<Result<HouseStateInfo>> {
  // One failure shows one message, and who may not see the devices sees no error.
  const coming = requestHouseDeviceList({ houseId, needControlInfo: true, ...silent });
  const [basic, detail] = await Promise.all([
    fetchHouseBasicInfo({ houseId, signal }),
    fetchHouseDetailInfo({ houseId, signal, ...silent }),
  ]);
  if (!basic.isSuccess) return basic;
  const { priceInfo } = detail.isSuccess ? detail.data : {};
  const houseInfo = {
    ...basic.data,
    ...(detail.isSuccess && { detail: detail.data, priceInfo, currency: priceInfo?.currency }),
  };
  onHouseInfo?.(houseInfo);
  const devices = await coming;
  return success({
    houseInfo,
    deviceCount: devices.isSuccess ? devices.data.deviceList.length : null,
    deviceInfo: devices.isSuccess ? devices.data : null,
  });
}

/** Renews the current house in the store, with its detail and its devices. */
export const updateHouseInfo =
  (houseId: HouseId): Load<HouseStateInfo> =>
  async (dispatch, getState) => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_STATE, {
      houseId,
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
