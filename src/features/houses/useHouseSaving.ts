import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { returnTo } from '../../core/navigation/navigation';
import { updateHouseInfo } from '../../domain/device/houseState';
import { type HouseChange, type HouseToEdit, saveHouse } from '../../domain/house/editing/saveHouse';
import { isCurrentHouse } from '../../domain/house/slice';
import { showLoading } from '../../store/effects';
import { type Asker, useAppDispatch, useAsk } from '../../store/hooks';

const RETURN_AFTER = 1000;

/** Waits a moment. Resolves to false if people have left the page meanwhile. */
function useStay() {
  const leave = useRef<() => void>(undefined);
  useFocusEffect(useCallback(() => () => leave.current?.(), []));
  return () =>
    new Promise<boolean>((resolve) => {
      leave.current = () => resolve(false);
      setTimeout(() => resolve(true), RETURN_AFTER);
    });
}

/** Saves one part of a house, confirms it and returns to the house's details. */
export function useHouseSaving({ houseId, permission, originData }: Partial<HouseToEdit>) {
  const ask = useAsk(houseId);
  const dispatch = useAppDispatch();
  const stay = useStay();

  /** `save` may take several steps. Nothing more happens if the page was left or saving failed. */
  const run = async (save: (ask: Asker) => Promise<boolean>, onSaved?: () => void): Promise<void> => {
    const hideLoading = showLoading();
    const isSaved = await save(ask);
    hideLoading();
    if (!isSaved) return;
    onSaved?.();
    dispatch((_, getState) => {
      if (houseId && isCurrentHouse(getState(), houseId)) void dispatch(updateHouseInfo(houseId));
    });
    HudUtil.showToast(i18nt('edit_update_success'));
    if (await stay()) returnTo('FamilyInformationPage', { revision: Date.now() });
  };

  return {
    canSave: Boolean(houseId && originData && permission?.isEditHouseEnable),
    run,
    save: (change: HouseChange, onSaved?: () => void) =>
      run((asker) => saveHouse(asker, houseId, change), onSaved),
  };
}
