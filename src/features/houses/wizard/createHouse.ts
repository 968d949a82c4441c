import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '../../../core/navigation/navigation';
import { isSame } from '../../../core/values/json';
import { loadHouseList } from '../../../domain/account/useHouseList';
import { changeCurrentHouse } from '../../../domain/house/currentHouse';
import type { HousePermissionInfo } from '../../../domain/house/model/permissions';
import type { HouseId } from '../../../domain/house/model/records';
import {
  findSentHouses,
  noteSentHouse,
  protectHouse,
  type SentHouse,
} from '../../../domain/house/sentHouses';
import { isCurrentHouse } from '../../../domain/house/slice';
import type { NewHouse } from '../../../domain/house/transforms/newHouse';
import { silent, withFailureTold } from '../../../net/client';
import { request } from '../../../store/hooks';
import type { AppDispatch, RootState } from '../../../store/state';
import { inTurn } from '../../../store/turns';
import { wait } from '../../../store/waits';
import { changeDraft, getDraft } from './draft';

interface MadeHouse {
  sent: SentHouse;
  houseId: HouseId;
  houseName: string | null;
  /** Only set if an earlier attempt created the house, possibly with other answers. */
  permission?: HousePermissionInfo;
}

/** Returns null if no house was created. The reason has then been shown. */
const make =
  (house: NewHouse, names: string[]) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<MadeHouse | null> => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_LIST, withFailureTold);
    if (!answer.isSuccess) return null;
    const { list } = answer.data;
    const userId = getState().user.id;
    for (const sent of await findSentHouses(userId, list)) {
      const made = list.find(({ houseId }) => isSame(houseId, sent.houseId));
      if (made?.houseId && names.includes(sent.name)) return { sent, ...made, houseId: made.houseId };
    }
    const former = list.flatMap(({ houseId }) => houseId ?? []);
    const sent: SentHouse = { userId, name: house.name, former, sentAt: Date.now(), houseId: null, house };
    await noteSentHouse(sent);
    const created = await request(dispatch, EffectActions.REQUEST_ADD_HOUSE, {
      ...house,
      ...withFailureTold,
    });
    if (!created.isSuccess) return null;
    sent.houseId = created.data.houseId;
    return { sent, ...created.data };
  };

/** If people postpone it, the phone goes on trying. */
const askToRetry = () =>
  HudUtil.ask({
    message: i18nt('own_house_unprotected'),
    confirmText: i18nt('retry'),
    cancelText: i18nt('device_link_27'),
  });

const open =
  ({ sent, houseId, houseName, permission }: MadeHouse, house: NewHouse) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    void dispatch(loadHouseList(silent));
    if (!isCurrentHouse(getState(), houseId)) changeCurrentHouse({ dispatch, houseId, houseName });
    popToAndPushActionByRoot('Root', 'TabbarNavigator');
    if (!permission || JSON.stringify(sent.house) === JSON.stringify(house)) return;
    navigateByRoot('FamilyInformationPage', { houseId, permission });
    await HudUtil.tell({ message: i18nt('own_house_made_before') });
  };

/**
 * Creates a house, protects it and opens it. A second call waits for the first one, because it is often the same house
 * requested again. If people have left meanwhile, the list of houses protects it and says that it is there.
 */
export const createHouse =
  (house: NewHouse) =>
  async (dispatch: AppDispatch): Promise<void> => {
    const names = [house.name, ...getDraft().sent];
    changeDraft({ sent: names });

    const making = inTurn('newHouse', () => dispatch(make(house, names)));
    const made = await wait(() => making);
    if (!made) return void making.then((late) => late && dispatch(loadHouseList(silent)));

    made.sent.isTold = true;
    let isProtected: boolean | null = false;
    do isProtected = await wait(() => dispatch(protectHouse(made.sent)));
    while (isProtected === false && (await askToRetry()));
    if (isProtected !== null) await dispatch(open(made, house));
  };
