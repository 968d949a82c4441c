import { EffectActions } from '@/config/EffectActions';
import { cacheDefaultHouse } from '@/core/houseCache';
import { toRecord } from '@/core/values/json';
import type { FailureHooks, Result } from '@/store/effects';
import { request } from '@/store/hooks';
import type { AppDispatch, RootState } from '@/store/state';
import { transformHousePermissionInfo } from '../model/permissions';
import type { HouseBasicInfo, HouseDetailInfo, HouseId } from '../model/records';
import { transformHouseBasicInfo } from '../reading/transforms';
import {
  isCurrentHouse,
  type KnownHouse,
  markStoreHouseState,
  resetStoreHouse,
  updatePermissionInfo,
  updateStoreHouseInfo,
} from './slice';

/** Makes another house the current one. Nothing else may do that. */
export function changeCurrentHouse({ dispatch, ...house }: KnownHouse & { dispatch: AppDispatch }): void {
  void cacheDefaultHouse(house).catch(() => {});
  dispatch(resetStoreHouse(house));
}

export type Load<Data> = (dispatch: AppDispatch, getState: () => RootState) => Promise<Result<Data> | null>;

/** Stores a newer record of the current house. Others may have renamed it, and the next start shows its name first. */
export const storeHouse = (dispatch: AppDispatch, houseId: HouseId, house: HouseBasicInfo) => {
  dispatch(updateStoreHouseInfo(house));
  dispatch(updatePermissionInfo(transformHousePermissionInfo(house)));
  if (house.name) void cacheDefaultHouse({ houseId, houseName: house.name });
};
export const markIfDeleted = (dispatch: AppDispatch, data: unknown) => {
  if (toRecord(data)['isDeleted']) dispatch(markStoreHouseState({ isDeleted: true }));
};

/**
 * Reloads the current house and its rights into the store. Returns null if another house became current
 * meanwhile.
 */
export const getOnlyHouseInfo =
  (houseId: HouseId, hooks?: FailureHooks): Load<HouseBasicInfo> =>
  async (dispatch, getState) => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_INFO, { houseId, ...hooks });
    if (!isCurrentHouse(getState(), houseId)) return null;
    if (answer.isSuccess) storeHouse(dispatch, houseId, answer.data);
    else markIfDeleted(dispatch, answer.data);
    return answer;
  };

/** Stores a newer detail of the current house, so that all screens show it. */
export const keepHouseDetail =
  (houseId: HouseId, detail: HouseDetailInfo) =>
  (dispatch: AppDispatch, getState: () => RootState): void => {
    if (!isCurrentHouse(getState(), houseId)) return;
    const { name, timezone, powerByGridAnswer, solarUsageAnswer, equippedWithBatteryAnswer, priceInfo } =
      detail;
    const { gridType } = transformHouseBasicInfo(detail.originData['station']);
    dispatch(
      updateStoreHouseInfo({
        name,
        timezone,
        powerByGridAnswer,
        solarUsageAnswer,
        equippedWithBatteryAnswer,
        gridType,
        detail,
        priceInfo,
        currency: priceInfo.currency,
      }),
    );
  };
