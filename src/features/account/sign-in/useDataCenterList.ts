import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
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
/** Milliseconds until the other data centre is asked. Some networks drop without a word what leaves the country. */
const PATIENCE = 10_000;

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
  /** People may not reach the current data centre, and need the list to choose another. All know all countries. */
  const isElsewhere = useRef(false);
  const countries = useAnswer(
    'countries',
    async (ask) => {
      const load = (timeout?: number) =>
        ask(EffectActions.REQUEST_DATA_CENTER_LIST, {
          keyword: wanted,
          isElsewhere: isElsewhere.current,
          timeout,
        });
      const answer = await load(PATIENCE);
      if (!answer || answer.isSuccess) return answer;
      isElsewhere.current = !isElsewhere.current;
      return load();
    },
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
