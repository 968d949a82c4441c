import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { useParams } from '../../../core/navigation/params';
import { returnResult } from '../../../core/navigation/results';
import type { Area } from '../../../domain/places/model';
import { withNetworkAlert } from '../../../net/client';
import { useAsk } from '../../../store/hooks';
import { ChoiceList } from '../../../ui/controls/ChoiceList';
import { PageView } from '../../../ui/page/PageView';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    CountryListPage: CountryQuestion;
  }
}
declare module '../../../core/navigation/results' {
  interface RouteResults {
    /** `type` is passed back from the request for a country. */
    country: { type?: number; curParams: Area };
  }
}

interface CountryQuestion {
  /** Shows all countries, not only those with regions. */
  isAll?: boolean;
  /** Passed back with the choice. */
  type?: number;
  curParams?: Partial<Area>;
  pageTitle?: string;
}

/** Lets people choose a country and returns it to the previous page. */
export function CountryListPage() {
  const navigation = useNavigation();
  const { isAll, type, curParams, pageTitle } = useParams('CountryListPage');
  const ask = useAsk(String(isAll));
  const [countries, setCountries] = useState<Area[] | null>(null);
  const [keyword, setKeyword] = useState('');

  useLayoutEffect(() => {
    if (pageTitle) navigation.setOptions({ title: pageTitle });
  }, [navigation, pageTitle]);

  useEffect(() => {
    const { REQUEST_ALL_COUNTRY_AREA_LIST, REQUEST_COUNTRY_AREA_LIST } = EffectActions;
    const answer = isAll
      ? ask(REQUEST_ALL_COUNTRY_AREA_LIST, withNetworkAlert)
      : ask(REQUEST_COUNTRY_AREA_LIST, withNetworkAlert);
    void answer.then((result) => result && setCountries(result.isSuccess ? result.data : []));
  }, [ask, isAll]);

  const wanted = keyword.trim().toLowerCase();
  return (
    <PageView isScrolling={false} style={{ paddingHorizontal: 0, paddingBottom: 0 }}>
      <ChoiceList
        rows={countries?.filter(({ name }) => name.toLowerCase().includes(wanted)) ?? null}
        getName={({ name }) => name}
        isSelected={({ code }) => Boolean(code) && code?.toLowerCase() === curParams?.code?.toLowerCase()}
        onPick={(country) => returnResult('country', { type, curParams: country })}
        keyword={keyword}
        onKeywordChange={setKeyword}
      />
    </PageView>
  );
}
