import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import type { RouteName } from '../../../config/routes';
import { useParams } from '../../../core/navigation/params';
import { findDataCenterKey, updateDCConfig } from '../../../domain/account/session/dataCenter';
import { useDataCenter } from '../../../domain/account/session/useDataCenter';
import type { DataCenterCountry } from '../../../domain/places/model';
import { silent } from '../../../net/client';
import { useRetry } from '../../../net/useRetry';
import { useAppDispatch, useAsk } from '../../../store/hooks';

declare module '../../../core/navigation/params' {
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
  const [countries, setCountries] = useState<DataCenterCountry[] | null>(null);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const ask = useAsk(keyword);

  const load = useCallback(async () => {
    const answer = await ask(EffectActions.REQUEST_DATA_CENTER_LIST, { keyword, ...silent });
    if (!answer) return;
    setFailedAt(answer.isSuccess ? null : Date.now());
    if (answer.isSuccess) setCountries(answer.data);
  }, [ask, keyword]);

  useEffect(() => {
    const timer = setTimeout(load, keyword ? TYPING_MS : 0);
    return () => clearTimeout(timer);
  }, [load, keyword]);

  useRetry(failedAt, load);

  /** Wait for the switch, so that the next screen uses the new data centre. */
  const choose = async (country: DataCenterCountry) => {
    await updateDCConfig(dispatch, { dcKey: findDataCenterKey(country), dcUserArea: country });
    if (params.next) navigation.dispatch(StackActions.replace(params.next));
    else navigation.goBack();
  };

  return {
    keyword,
    onKeywordChange: setKeyword,
    rows: countries,
    isFailed: failedAt !== null,
    onReload: load,
    onPick: choose,
    isSelected: ({ code }: DataCenterCountry) => code === dcUserArea?.code,
  };
}
