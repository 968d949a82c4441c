import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { returnTo } from '../../../core/navigation/navigation';
import { showLoading } from '../../../store/effects';
import { type Asker, useAppDispatch, useAsk } from '../../../store/hooks';
import { updateHouseInfo } from '../currentHouse';
import { isCurrentHouse } from '../slice';
import { type HouseChange, type HouseToEdit, saveHouse } from './saveHouse';

const RETURN_AFTER = 1000;

/** Saves one part of a house, says so, and leads back to the house's information. */
export function useHouseSaving({ houseId, permission, originData }: Partial<HouseToEdit>) {
  const ask = useAsk(houseId);
  const dispatch = useAppDispatch();
  const [isBusy, setBusy] = useState(false);

  const returning = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Whoever has gone on meanwhile stays there, and finds the page ready when they come back.
  useFocusEffect(
    useCallback(
      () => () => {
        clearTimeout(returning.current);
        setBusy(false);
      },
      [],
    ),
  );

  /** Runs what saves; all its steps count as one. */
  const run = async (save: (ask: Asker) => Promise<boolean>): Promise<boolean> => {
    setBusy(true);
    const hideLoading = showLoading();
    const isSaved = await save(ask);
    hideLoading();
    if (!isSaved) {
      setBusy(false);
      return false;
    }
    dispatch((_, getState) => {
      if (houseId && isCurrentHouse(getState(), houseId)) void dispatch(updateHouseInfo(houseId));
    });
    HudUtil.showToast(i18nt('edit_update_success'));
    returning.current = setTimeout(() => returnTo('FamilyInformationPage'), RETURN_AFTER);
    return true;
  };

  return {
    canSave: Boolean(houseId && originData && permission?.isEditHouseEnable) && !isBusy,
    run,
    save: (change: HouseChange) => run((asker) => saveHouse(asker, houseId, change)),
  };
}
