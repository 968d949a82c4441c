import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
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
  // Once Home is in front: the message must not cover what people are doing elsewhere.
  const isLastGone = useIsFocused() && isDeleted && state === 'ready' && !first;
  useEffect(() => {
    if (!isLastGone) return;
    changeCurrentHouse({ dispatch, ...NONE });
    void HudUtil.tell({ message: i18nt('own_house_gone') });
  }, [isLastGone, dispatch]);
}
