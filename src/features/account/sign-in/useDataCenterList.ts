import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import type { RouteName } from '@/config/routes';
import { useParams } from '@/core/navigation/params';
import { findDataCenterKey, updateDCConfig } from '@/domain/account/session/dataCenter';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import type { DataCenterCountry } from '@/domain/places/model';
import { useAppDispatch } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DataCenterListPage: { next?: RouteName };
  }
}

/** Waits until people stop typing. */
const TYPING_MS = 300;

export function useDataCenterList() {
  const navigation = useNavigation();
  const params = useParams('DataCenterListPage');
  const dispatch = useAppDispatch();
  const { dcUserArea } = useDataCenter();
  const [keyword, setKeyword] = useState('');
  const [wanted, setWanted] = useState(keyword);
  useEffect(() => {
    const timer = setTimeout(setWanted, TYPING_MS, keyword);
    return () => clearTimeout(timer);
  }, [keyword]);
  const countries = useAnswer(
    'countries',
    (ask) => ask(EffectActions.REQUEST_DATA_CENTER_LIST, { keyword: wanted }),
    { isKept: true, revision: wanted },
  );

  /** Wait for the switch, so that the next screen uses the new data centre. */
  const choose = async (country: DataCenterCountry) => {
    await updateDCConfig(dispatch, { dcKey: findDataCenterKey(country), dcUserArea: country });
    if (params.next) navigation.dispatch(StackActions.replace(params.next));
    else navigation.goBack();
  };

  return {
    keyword,
    onKeywordChange: setKeyword,
    rows: countries.data ?? null,
    isFailed: countries.state === 'failed' || countries.state === 'stale',
    onReload: countries.retry,
    onPick: choose,
    isSelected: ({ code }: DataCenterCountry) => code === dcUserArea?.code,
  };
}
