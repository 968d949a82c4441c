import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import {
  getRootStateByRoot,
  navigateByRoot,
  popToAndPushActionByRoot,
} from '../../../core/navigation/navigation';
import { getToken } from '../../../core/settings';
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
import { showLoading } from '../../../store/effects';
import { request } from '../../../store/hooks';
import type { AppDispatch, RootState } from '../../../store/state';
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
  (house: NewHouse, names: string[], isOver: () => boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<MadeHouse | null> => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_LIST, withFailureTold);
    if (!answer.isSuccess || isOver()) return null;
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

const protect =
  ({ sent }: MadeHouse) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    const hideLoading = showLoading();
    return dispatch(protectHouse(sent)).finally(hideLoading);
  };

/** If people postpone it, the phone goes on trying. */
const askToRetry = () =>
  HudUtil.ask({
    message: i18nt('own_house_unprotected'),
    confirmText: i18nt('retry'),
    cancelText: i18nt('device_link_27'),
  });

const isAtTabs = () => {
  const state = getRootStateByRoot();
  return state?.routes[state.index ?? 0]?.name === 'TabbarNavigator';
};

/** If people have started something else meanwhile, do not interrupt them. The house is in their list. */
const open =
  ({ sent, houseId, houseName, permission }: MadeHouse, house: NewHouse) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    void dispatch(loadHouseList(silent));
    const isWaiting = getDraft().sent.includes(house.name);
    if (!isWaiting && !isAtTabs()) return;
    if (!isCurrentHouse(getState(), houseId)) changeCurrentHouse({ dispatch, houseId, houseName });
    if (isWaiting) popToAndPushActionByRoot('Root', 'TabbarNavigator');
    if (!permission || JSON.stringify(sent.house) === JSON.stringify(house)) return;
    navigateByRoot('FamilyInformationPage', { houseId, permission });
    await HudUtil.tell({ message: i18nt('own_house_made_before') });
  };

let last: Promise<unknown> = Promise.resolve();

/**
 * Creates a house, protects it and opens it, even if the page has been closed meanwhile. A second call waits
 * for the first one, because it is often the same house requested again.
 */
export const createHouse =
  (house: NewHouse) =>
  async (dispatch: AppDispatch): Promise<void> => {
    const token = getToken();
    /** The remaining steps follow when the same user signs in again. */
    const isOver = () => getToken() !== token;
    const names = [house.name, ...getDraft().sent];
    changeDraft({ sent: names });

    const hideLoading = showLoading();
    const making = last.then(() => (isOver() ? null : dispatch(make(house, names, isOver))));
    last = making.catch(() => {});
    const made = await making.finally(hideLoading);
    if (!made) return;

    let isTrying = true;
    while (isTrying && !isOver())
      isTrying = !(await dispatch(protect(made))) && !isOver() && (await askToRetry());
    if (!isOver()) await dispatch(open(made, house));
  };
