import { useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useWays } from '@/domain/house/current/rights';
import type { HouseId } from '@/domain/house/model/records';
import { BusinessCategoryType, getBusinessCategoryTypeList } from '@/domain/house/people/businesses';
import type { OmProviderItem, OmProviderListByType } from '@/domain/house/people/model';
import { finish, type Send } from '@/store/finish';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { deleteBusiness, setBusinessRole, withdrawAccess } from './businessActions';

const LISTS: Partial<Record<BusinessCategoryType['type'], keyof OmProviderListByType>> = {
  DISTRIBUTOR: 'retailerList',
  INSTALLER: 'installerList',
  MANUFACTURER: 'manufacturerList',
  INVESTORS: 'investorList',
};

/** Groups with cards start open; if there are no cards at all, only the retailers' group does. */
export const getGroups = (lists: OmProviderListByType) =>
  getBusinessCategoryTypeList().map((type) => {
    const list = LISTS[type.type];
    const cards = list ? lists[list] : [];
    const isFirst = type === BusinessCategoryType.DISTRIBUTOR && !Object.values(lists).flat().length;
    return { type, cards, isOpen: isFirst || cards.length > 0 };
  });
export type BusinessGroup = ReturnType<typeof getGroups>[number];

export function useOperationMaintenancePage(houseId: HouseId) {
  const dispatch = useAppDispatch();
  const wayTo = useWays();
  const permission = useAppSelector(({ house }) => house.permission);
  const isFromOuter = permission?.isFromOuter ?? false;
  const answer = useAnswer(`${houseId} ${isFromOuter}`, (ask) =>
    ask(EffectActions.REQUEST_HOUSE_OM_PROVIDER_LIST, { houseId, isFromOuter }),
  );
  const [folds, setFolds] = useState<Partial<Record<BusinessCategoryType['type'], boolean>>>({});
  const cards = Object.values(answer.data ?? {}).flatMap((list) => list.map(({ id }) => id));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other cards open their groups anew
  useEffect(() => setFolds({}), [cards.join()]);

  /** Reloads after a failure, too: some of the steps may have been done. */
  const run = async (steps: (send: Send) => Promise<void>) => {
    await finish(dispatch, steps);
    answer.retry();
  };
  /** Null if the service has sent the card without its ids. */
  const toCard = ({ id, orgId }: OmProviderItem) =>
    id === null || orgId === null ? null : { houseId, businessId: orgId, cardId: id };

  return {
    answer,
    canAuthorize: Boolean(permission?.isShareHouseEnable),
    canEdit: Boolean(permission?.isEditHouseEnable),
    isOpen: ({ type, isOpen }: BusinessGroup) => folds[type.type] ?? isOpen,
    toggle: ({ type, isOpen }: BusinessGroup) =>
      setFolds((former) => ({ ...former, [type.type]: !(former[type.type] ?? isOpen) })),
    add: ({ type, cards }: BusinessGroup) =>
      wayTo('AddOmBusinessPage', {
        type,
        existBusinessIds: cards.flatMap(({ orgId }) => orgId ?? []),
      }),
    remove(item: OmProviderItem) {
      const card = toCard(item);
      if (card)
        void run((send) =>
          deleteBusiness(send, { ...card, isFromOuter, isDeviceAuthed: item.isDeviceAuthed }),
        );
    },
    toggleAccess(item: OmProviderItem) {
      const card = toCard(item);
      if (!card) return;
      const { isDeviceAuthed, entityId, name } = item;
      void run((send) =>
        isDeviceAuthed
          ? withdrawAccess(send, { ...card, entityId })
          : setBusinessRole(send, { ...card, name }),
      );
    },
  };
}
