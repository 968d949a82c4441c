import { useEffect } from 'react';
import { useHouseList, useHouseSearch } from '@/domain/account/useHouseList';
import { changeCurrentHouse } from '@/domain/house/current/currentHouse';
import type { HouseId } from '@/domain/house/model/records';
import { useAppDispatch } from '@/store/hooks';

const NONE = { houseId: null, houseName: null };

/** Makes the first house the current one if there is none. */
export function useFirstHouse(houseId: HouseId | null, isDeleted: boolean): void {
  const dispatch = useAppDispatch();
  const [first] = useHouseList().houseList;
  useEffect(() => {
    if (houseId === null && first) changeCurrentHouse({ dispatch, ...first });
  }, [houseId, first, dispatch]);
  // If the last house was deleted, people start again without one.
  const { state } = useHouseSearch(isDeleted);
  const isLastGone = isDeleted && state === 'ready' && !first;
  useEffect(() => {
    if (isLastGone) changeCurrentHouse({ dispatch, ...NONE });
  }, [isLastGone, dispatch]);
}
