import { useCallback } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { getToken } from '../../core/settings';
import { notSent } from '../../net/client';
import { type FailureHooks, type Result, success } from '../../store/effects';
import { request, useAppDispatch, useAppSelector } from '../../store/hooks';
import { updateStoreHouseList } from '../account/slice';
import type { HouseListItem } from './model/records';

/** The houses of the signed-in user, which all screens share. */
export function useHouseList() {
  const dispatch = useAppDispatch();
  const houseList = useAppSelector(({ user }) => user.houseList);
  const updateHouseList = useCallback(
    async (hooks: FailureHooks = {}): Promise<Result<HouseListItem[]>> => {
      const token = getToken();
      // Screens that are about to go notice the end of a session, too.
      if (!token) return notSent;
      const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_LIST, { page: 1, ...hooks });
      // The next session must not see the houses of this one.
      if (!answer.isSuccess) return answer;
      if (getToken() === token) dispatch(updateStoreHouseList(answer.data.list));
      return success(answer.data.list);
    },
    [dispatch],
  );
  return { houseList, updateHouseList };
}
