import { useRef } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByRoot } from '@/core/navigation/navigation';
import { isSame } from '@/core/values/json';
import { getOnlyHouseInfo } from '@/domain/house/current/currentHouse';
import { getSentHouses, settleSentHouse } from '@/domain/house/editing/sentHouses';
import type { HouseId } from '@/domain/house/model/records';
import type { HouseMemberItem } from '@/domain/house/people/model';
import { silent } from '@/net/client';
import { finish } from '@/store/finish';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type Answered, useAnswer } from '@/store/useAnswer';
import type { ControlFrame } from '@/ui/overlays/OperationPopView';
import {
  PopOperationType,
  type ShareOperationEntry,
  type ShareOptionsHandle,
} from './EditShareInfoModalView';
import { getMemberKind, type MemberKey, MemberKeyType } from './memberKinds';

/** Loads the people or businesses that can see the current house, with the actions of its owner. */
function useShares(houseId: HouseId, memberKey: MemberKey) {
  const dispatch = useAppDispatch();
  const isForPeople = memberKey === MemberKeyType.MEMBER.key;
  /** Only the owner invites others. For people only: a business may have the same id. */
  const ownerId = useAppSelector(({ user }) => (isForPeople ? user.id : null));
  const { requests, removeEvent, texts } = getMemberKind(memberKey);
  const answer = useAnswer(`${houseId}`, (asker) => asker(requests.list, { houseId }));
  const menu = useRef<ShareOptionsHandle>(null);
  const chosen = useRef<HouseMemberItem>(null);

  return {
    answer,
    menu,
    openMenu: (who: HouseMemberItem) => (frame: ControlFrame) => {
      chosen.current = who;
      menu.current?.showOptions(frame);
    },
    add() {
      const existIds = [ownerId, ...(answer.data ?? []).map(({ id }) => id)].filter((id) => id != null);
      navigateByRoot('PickMemberRolePage', { houseId, memberKey, existIds });
    },
    async operate({ type }: ShareOperationEntry) {
      const { entityId, role, name = null } = chosen.current ?? {};
      if (!entityId || !role) return;
      if (type === PopOperationType.EDIT) {
        addFirebaseLogEvent(EventNameType.MINE_SHARE_EDITPER_BTN);
        navigateByRoot('PickMemberRolePage', { houseId, memberKey, entityId, role, name });
        return;
      }
      addFirebaseLogEvent(removeEvent);
      await finish(dispatch, async (send) => {
        await send(requests.remove, { houseId, entityId }, texts.notRemoved).finally(answer.retry);
      });
    },
  };
}

export function useFamilySharePage(houseId: HouseId) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id);
  const isProtected = useAppSelector(({ house }) => house.info.authOpen ?? false);
  const house = useAnswer(`${houseId}`, () => dispatch(getOnlyHouseInfo(houseId, silent)));
  const detail = useAnswer(`${houseId}`, (asker) =>
    asker(EffectActions.REQUEST_HOUSE_DETAIL_INFO, { houseId }),
  );
  const members = useShares(houseId, MemberKeyType.MEMBER.key);
  const businesses = useShares(houseId, MemberKeyType.BUSINESS.key);

  // The creator comes first, so the others would move down.
  const isLoading = detail.state === 'loading' || members.answer.state === 'loading';
  const { data, state, refresh, retry } = members.answer;
  const others = [businesses.answer, house, detail];
  const isPartMissing = others.some((other) => other.state === 'failed' || other.state === 'stale');
  const withOthers = (load: () => void) => () => {
    load();
    for (const other of others) other.retry();
  };

  return {
    /** Outdated as soon as one part is. Retrying loads all parts. */
    answer: {
      ...members.answer,
      data: isLoading ? undefined : data,
      state: isLoading ? 'loading' : state === 'ready' && isPartMissing ? 'stale' : state,
      refresh: withOthers(refresh),
      retry: withOthers(retry),
    } satisfies Answered<HouseMemberItem[]>,
    creator: detail.data?.creatorInfo,
    members,
    businesses,
    /** Only the owner decides who can see a house. False until the owner is known. */
    isOwner: useAppSelector(({ house: { permission } }) => Boolean(permission?.isShareHouseEnable)),
    isProtected,
    async toggleProtection() {
      const isOpen = !isProtected;
      const sent = (await getSentHouses(userId)).filter((each) => isSame(each.houseId, houseId));
      const settle = async () => {
        for (const each of sent) await settleSentHouse(each);
      };
      // Until then the phone protects a new house by itself. That must not overrule an owner who opens it.
      if (!isOpen) await settle();
      await finish(dispatch, async (send) => {
        const asked = { houseId, isOpen };
        // Also after a failure: only its answer may have got lost.
        await send(EffectActions.REQUEST_UPDATE_HOUSE_AUTH, asked, 'own_not_saved').finally(house.retry);
        if (isOpen) await settle();
      });
    },
  };
}
