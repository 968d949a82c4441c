import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { i18nt, interpolate } from '@/core/i18n';
import { returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { isSame } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import type { BusinessCategoryType } from '@/domain/house/people/businesses';
import type { BusinessSearchRow } from '@/domain/house/people/model';
import { silent } from '@/net/client';
import { finish } from '@/store/finish';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { addOmBusiness } from './businessActions';

declare module '@/core/navigation/params' {
  interface RouteParams {
    AddOmBusinessPage: { type: BusinessCategoryType; existBusinessIds: HouseId[] };
  }
}

const SHORTEST_KEYWORD = 2;

export function useAddOmBusinessPage() {
  const { type, existBusinessIds } = useParams('AddOmBusinessPage');
  const navigation = useNavigation();
  const ask = useAsk();
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const permission = useAppSelector(({ house }) => house.permission);
  const isFromOuter = permission?.isFromOuter ?? false;
  const [keyword, setKeyword] = useState('');
  const [businesses, setBusinesses] = useState<BusinessSearchRow[]>([]);
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('ready');
  const [selectedId, setSelectedId] = useState<HouseId | null>(null);
  const [isAuthDevice, setAuthDevice] = useState(false);
  useLayoutEffect(
    () => navigation.setOptions({ title: interpolate(i18nt('operation_service_11'), i18nt(type.title)) }),
    [navigation, type],
  );

  const search = async (text: string) => {
    setKeyword(text);
    if (text.length < SHORTEST_KEYWORD) return;
    setState('loading');
    const answer = await ask(EffectActions.REQUEST_HOUSE_BUSINESS_LIST, { keyword: text, ...silent });
    if (!answer) return;
    setState(answer.isSuccess ? 'ready' : 'failed');
    if (answer.isSuccess) setBusinesses(answer.data.filter(({ category }) => category === type.key));
  };

  const selected = businesses.find(({ id }) => isSame(id, selectedId));
  return {
    keyword,
    search,
    state,
    /** Null until enough has been typed to search. */
    rows:
      keyword.length < SHORTEST_KEYWORD
        ? null
        : businesses.filter(({ name }) => name?.toLowerCase().includes(keyword.toLowerCase())),
    isExisting: ({ id }: BusinessSearchRow) => existBusinessIds.some((each) => isSame(each, id)),
    isSelected: ({ id }: BusinessSearchRow) => isSame(id, selectedId),
    select: ({ id }: BusinessSearchRow) => setSelectedId(id),
    /** Only the owner can let a business see the house. */
    access: permission?.isShareHouseEnable
      ? { isOn: isAuthDevice, onPress: () => setAuthDevice(!isAuthDevice) }
      : null,
    canSave: Boolean(selected),
    async save() {
      if (houseId === null || !selected?.id) return;
      const { id: businessId, name } = selected;
      const business = { houseId, businessId, name, isFromOuter, isAuthDevice };
      const end = await finish(dispatch, (send) => addOmBusiness(send, business));
      if (end?.isSuccess) returnTo('OperationMaintenancePage');
    },
  };
}
