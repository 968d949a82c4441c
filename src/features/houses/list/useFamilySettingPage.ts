import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { openCounted } from '@/core/navigation/openCounted';
import { isSame } from '@/core/values/json';
import { updateStoreHouseList } from '@/domain/account/slice';
import { useHouseList } from '@/domain/account/useHouseList';
import { changeCurrentHouse } from '@/domain/house/current/currentHouse';
import { isCurrentHouse } from '@/domain/house/current/slice';
import type { HousePermissionInfo } from '@/domain/house/model/permissions';
import type { HouseId, HouseListItem } from '@/domain/house/model/records';
import { silent } from '@/net/client';
import { tellFailure } from '@/store/finish';
import { request, useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AppDispatch, RootState } from '@/store/state';
import { useAnswer } from '@/store/useAnswer';
import { wait } from '@/store/waits';

const NONE = { houseId: null, houseName: null };

const DELETING = {
  event: EventNameType.MINE_SETTING_DELETE1_BTN,
  title: 'menu_house_list1',
  message: 'menu_house_list2',
  done: 'delete_success',
  failed: 'delete_failed',
} as const;
/** A guest only gives the house back, and must not believe that it is gone for its owner, too. */
const LEAVING = {
  event: EventNameType.MINE_SETTING_UNBIND_BTN,
  title: 'menu_unbind',
  message: 'own_house_leave',
  done: 'keep_success',
  failed: 'edit_update_fail',
} as const;
/** What is shared with a business is shared with everyone there. */
const LEAVING_WITH_ALL = { ...LEAVING, message: 'own_house_leave_company' } as const;
const getRemoval = ({ isFromOuter, isFromBusiness }: HousePermissionInfo) =>
  isFromBusiness ? LEAVING_WITH_ALL : isFromOuter ? LEAVING : DELETING;

/**
 * Removes a house from the store that was deleted or given back. If it was the current one, the next house takes its
 * place. `left` is the house if it is still shared in another way: only the rights are others then.
 */
const forgetHouse =
  (houseId: HouseId, left?: HouseListItem | null) => (dispatch: AppDispatch, getState: () => RootState) => {
    const others = getState().user.houseList.filter((house) => !isSame(house.houseId, houseId));
    if (!left) dispatch(updateStoreHouseList(others));
    if (isCurrentHouse(getState(), houseId)) changeCurrentHouse({ dispatch, ...(left ?? others[0] ?? NONE) });
  };

export function useFamilySettingPage() {
  const dispatch = useAppDispatch();
  const currentId = useAppSelector(({ house }) => house.houseId);
  const { houseList, updateHouseList } = useHouseList();
  const answer = useAnswer('houses', () => updateHouseList(silent));

  /** Undefined if the user no longer sees the house, null if nobody knows. */
  const findHouse = async (houseId: HouseId) => {
    const houses = await updateHouseList(silent);
    return houses.isSuccess ? houses.data.find((house) => isSame(house.houseId, houseId)) : null;
  };

  return {
    answer,
    houseList,
    isCurrent: ({ houseId }: HouseListItem) => isSame(houseId, currentId),
    choose(house: HouseListItem) {
      if (!house.houseId) return;
      changeCurrentHouse({ dispatch, ...house });
      popToAndPushActionByRoot('Root', 'TabbarNavigator');
    },
    openInformation: ({ houseId, permission }: HouseListItem) =>
      navigateByRoot('FamilyInformationPage', { houseId, permission }),
    async remove({ houseId, entityRel, permission }: HouseListItem) {
      const { event, title, message, done, failed } = getRemoval(permission);
      addFirebaseLogEvent(event);
      const question = { title: i18nt(title), message: i18nt(message), isDanger: true };
      if (!houseId || !(await HudUtil.ask(question))) return;
      const asked = { houseId, businessId: entityRel?.id, ...silent };
      await wait(async () => {
        const end = await request(dispatch, EffectActions.REQUEST_DELETE_HOUSE, asked);
        // What a company gives back may be shared with this person, too.
        const left = end.isSuccess && !permission.isFromBusiness ? undefined : await findHouse(houseId);
        if (!end.isSuccess && left !== undefined) {
          void tellFailure(failed, end);
          // The list learns what has become of it as soon as it can be loaded.
          if (end.isLost) answer.renew();
          return;
        }
        dispatch(forgetHouse(houseId, left));
        // It may have been refused because the house belongs to somebody else by now.
        if (end.isSuccess || end.isLost) HudUtil.showToast(i18nt(done));
        else void HudUtil.tell({ message: i18nt('own_house_gone') });
      });
    },
    add: openCounted('AddHousePage', EventNameType.MINE_SETTING_ADDHOME_BTN, { isFromRegister: false }),
  };
}
