import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { loadAndProtectHouses } from '@/domain/account/useHouseList';
import { changeCurrentHouse } from '@/domain/house/current/currentHouse';
import { isCurrentHouse } from '@/domain/house/current/slice';
import type { NewHouse } from '@/domain/house/editing/newHouse';
import {
  findSentHouse,
  forgetSentHouses,
  getSentHouses,
  noteSentHouse,
  protectHouse,
  type SentHouse,
  settleSentHouse,
} from '@/domain/house/editing/sentHouses';
import type { HousePermissionInfo } from '@/domain/house/model/permissions';
import type { HouseId } from '@/domain/house/model/records';
import { silent, withFailureTold } from '@/net/client';
import { request } from '@/store/hooks';
import type { AppDispatch, RootState } from '@/store/state';
import { inTurn } from '@/store/turns';
import { wait } from '@/store/waits';
import { changeDraft, getDraft } from './draft';

interface MadeHouse {
  sent: SentHouse;
  houseId: HouseId;
  houseName: string | null;
  /** Only set if an earlier attempt created the house, possibly with other answers. */
  permission?: HousePermissionInfo;
}

/**
 * Returns null if no house was created. The reason has then been shown. `earlier` are attempts of which people do not
 * know whether they have created it.
 */
const make =
  (house: NewHouse, sent: SentHouse, earlier: Promise<SentHouse[]>) =>
  async (dispatch: AppDispatch): Promise<MadeHouse | null> => {
    const answer = await request(dispatch, EffectActions.REQUEST_HOUSE_LIST, withFailureTold);
    if (!answer.isSuccess) return null;
    const { list } = answer.data;
    for (const attempt of [sent, ...(await earlier)]) {
      const made = attempt.sentAt ? findSentHouse(attempt, list) : null;
      if (made?.houseId) return { sent: attempt, ...made, houseId: made.houseId };
    }
    await forgetSentHouses(await earlier);
    const former = list.flatMap(({ houseId }) => houseId ?? []);
    Object.assign(sent, { name: house.name, house, former, sentAt: Date.now(), houseId: null });
    await noteSentHouse(sent);
    const created = await request(dispatch, EffectActions.REQUEST_ADD_HOUSE, {
      ...house,
      ...withFailureTold,
    });
    if (created.isSuccess) return { sent, ...created.data };
    if (!created.isLost) await forgetSentHouses([sent]);
    return null;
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
    void dispatch(loadAndProtectHouses(silent));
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
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const { name } = house;
    const userId = getState().user.id;
    const unsent = { userId, name, former: [], sentAt: 0, houseId: null };
    const { sent = unsent } = getDraft();
    changeDraft({ sent });
    const earlier = getSentHouses(userId).then((all) =>
      all.filter((each) => each.name === name && !each.houseId),
    );

    const making = inTurn('newHouse', () => dispatch(make(house, sent, earlier)));
    const made = await wait(() => making);
    let isProtected: boolean | null = null;
    if (made)
      do isProtected = await wait(() => dispatch(protectHouse(made.houseId)));
      while (isProtected === false && (await askToRetry()));
    if (!made || isProtected === null) {
      void making.then((late) => late && dispatch(loadAndProtectHouses(silent)));
      return;
    }
    made.sent.houseId = made.houseId;
    await (isProtected ? settleSentHouse(made.sent) : noteSentHouse(made.sent));
    await dispatch(open(made, house));
  };
