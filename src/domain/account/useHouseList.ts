import { useCallback, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import type { TextKey } from '@/core/i18n';
import { getToken } from '@/core/settings';
import { isSame } from '@/core/values/json';
import { getOnlyHouseInfo } from '@/domain/house/current/currentHouse';
import { protectSentHouses } from '@/domain/house/editing/sentHouses';
import type { HouseListItem } from '@/domain/house/model/records';
import { notSent, silent } from '@/net/client';
import { findOutage } from '@/net/errorCodes';
import { type FailureHooks, type Result, success } from '@/store/effects';
import { request, useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AppDispatch, RootState } from '@/store/state';
import { useAnswer } from '@/store/useAnswer';
import { updateStoreHouseList } from './slice';

/**
 * Checks a current house that is missing from the list: it may have been deleted, or is no longer shared. One that was
 * gone may be shared again.
 */
const checkCurrentHouse = (list: HouseListItem[]) => (dispatch: AppDispatch, getState: () => RootState) => {
  const { houseId, isDeleted } = getState().house;
  if (houseId === null) return;
  const isListed = list.some((house) => isSame(house.houseId, houseId));
  if (!isListed || isDeleted) void dispatch(getOnlyHouseInfo(houseId, silent));
};

/** Reloads the user's houses into the store, for all screens, and protects those that are new. */
export const loadAndProtectHouses =
  (hooks: FailureHooks = {}) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Result<HouseListItem[]>> => {
    const token = getToken();
    const known = getState().user.houseList;
    // Without a token nothing is sent: the session may end before the screen closes.
    if (!token) return notSent;
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_LIST, hooks);
    // Do not show the houses of this session in the next one.
    if (!answer.isSuccess) return answer;
    const { list } = answer.data;
    if (getToken() === token) {
      // A house that was deleted meanwhile would come back.
      if (getState().user.houseList.length < known.length) return dispatch(loadAndProtectHouses(hooks));
      dispatch(updateStoreHouseList(list));
      dispatch(checkCurrentHouse(list));
      void dispatch(protectSentHouses(list));
    }
    return success(list);
  };

export function useHouseList() {
  const dispatch = useAppDispatch();
  const houseList = useAppSelector(({ user }) => user.houseList);
  const updateHouseList = useCallback(
    (hooks?: FailureHooks) => dispatch(loadAndProtectHouses(hooks)),
    [dispatch],
  );
  return { houseList, updateHouseList };
}

/** Loads the list as long as there is no house to show. Home then opens the first one it finds. */
export function useHouseSearch(isNeeded: boolean) {
  const { updateHouseList } = useHouseList();
  const [outage, setOutage] = useState<TextKey>();
  const search = useAnswer(isNeeded ? 'houses' : null, async () => {
    const answer = await updateHouseList(silent);
    if (!answer.isSuccess) setOutage(findOutage(answer.data));
    return answer;
  });
  return { ...search, outage };
}
