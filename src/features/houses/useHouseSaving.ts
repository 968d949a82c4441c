import { useNavigation } from '@react-navigation/native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { changeParams, returnTo } from '@/core/navigation/navigation';
import { pause } from '@/core/session';
import { updateHouseInfo } from '@/domain/device/list/reloadHouse';
import { isCurrentHouse } from '@/domain/house/current/slice';
import { type HouseChange, type HouseToEdit, saveHouse } from '@/domain/house/editing/saveHouse';
import { finish, type Send } from '@/store/finish';
import { useAppDispatch } from '@/store/hooks';

const RETURN_AFTER = 1000;

/** Saves one part of a house, confirms it and returns to the house's details. */
export function useHouseSaving({ houseId, permission, originData }: Partial<HouseToEdit>) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  const run = async (save: (send: Send) => Promise<void>, onSaved?: () => void): Promise<void> => {
    const end = await finish(dispatch, async (send) => {
      await save(send);
      // Whenever people go back there, they must not see the old value.
      changeParams('FamilyInformationPage', { revision: Date.now() });
      dispatch((_, getState) => {
        if (houseId && isCurrentHouse(getState(), houseId)) void dispatch(updateHouseInfo(houseId));
      });
    });
    if (!end?.isSuccess) return;
    onSaved?.();
    HudUtil.showToast(i18nt('edit_update_success'));
    await pause(RETURN_AFTER);
    if (navigation.isFocused()) returnTo('FamilyInformationPage');
  };

  return {
    canSave: Boolean(houseId && originData && permission?.isEditHouseEnable),
    run,
    save: (change: HouseChange, onSaved?: () => void) =>
      run((send) => saveHouse(send, houseId, change), onSaved),
  };
}
