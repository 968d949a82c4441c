import { useCallback } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { getToken } from '../../core/settings';
import { isSame } from '../../core/values/json';
import { notSent, silent } from '../../net/client';
import { type FailureHooks, type Result, success } from '../../store/effects';
import { request, useAppDispatch, useAppSelector } from '../../store/hooks';
import type { AppDispatch, RootState } from '../../store/state';
import { useAnswer } from '../../store/useAnswer';
import { getOnlyHouseInfo } from '../house/currentHouse';
import type { HouseListItem } from '../house/model/records';
import { protectSentHouses } from '../house/sentHouses';
import { updateStoreHouseList } from './slice';

/** A current house that is missing may have been deleted, or is no longer shared: its own record tells. */
const checkCurrentHouse = (list: HouseListItem[]) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { houseId } = getState().house;
  const isMissing = houseId !== null && !list.some((house) => isSame(house.houseId, houseId));
  if (isMissing) void dispatch(getOnlyHouseInfo(houseId, silent));
};

/** Renews the houses of the signed-in user, which all screens share. */
export const loadHouseList =
  (hooks: FailureHooks = {}) =>
  async (dispatch: AppDispatch): Promise<Result<HouseListItem[]>> => {
    const token = getToken();
    // Screens that are about to go notice the end of a session, too.
    if (!token) return notSent;
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_LIST, { page: 1, ...hooks });
    // The next session must not see the houses of this one.
    if (!answer.isSuccess) return answer;
    const { list } = answer.data;
    if (getToken() === token) {
      dispatch(updateStoreHouseList(list));
      dispatch(checkCurrentHouse(list));
      void dispatch(protectSentHouses(list));
    }
    return success(list);
  };

export function useHouseList() {
  const dispatch = useAppDispatch();
  const houseList = useAppSelector(({ user }) => user.houseList);
  const updateHouseList = useCallback((hooks?: FailureHooks) => dispatch(loadHouseList(hooks)), [dispatch]);
  return { houseList, updateHouseList };
}

/** Looks for a house while there is none to show. Home makes the first one that it finds the current one. */
export function useHouseSearch(isNeeded: boolean) {
  const { updateHouseList } = useHouseList();
  return useAnswer(isNeeded ? 'houses' : null, () => updateHouseList(silent), { isKept: true });
}
