import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import type { Area } from '@/domain/places/model';
import { useAnswer } from '@/store/useAnswer';
import { ChoiceList } from '@/ui/forms/ChoiceList';
import { PageView } from '@/ui/page/PageView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    CountryListPage: CountryQuestion;
  }
}
declare module '@/core/navigation/results' {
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
  const { REQUEST_ALL_COUNTRY_AREA_LIST, REQUEST_COUNTRY_AREA_LIST } = EffectActions;
  const countries = useAnswer<Area[]>(
    String(isAll),
    (ask) => (isAll ? ask(REQUEST_ALL_COUNTRY_AREA_LIST, {}) : ask(REQUEST_COUNTRY_AREA_LIST, {})),
    { isKept: true },
  );
  const [keyword, setKeyword] = useState('');

  useLayoutEffect(() => {
    if (pageTitle) navigation.setOptions({ title: pageTitle });
  }, [navigation, pageTitle]);

  const wanted = keyword.trim().toLowerCase();
  return (
    <PageView isScrolling={false} style={{ paddingHorizontal: 0, paddingBottom: 0 }}>
      <ChoiceList
        rows={countries.data?.filter(({ name }) => name.toLowerCase().includes(wanted)) ?? null}
        isFailed={countries.state === 'failed'}
        onReload={countries.retry}
        getName={({ name }) => name}
        isSelected={({ code }) => Boolean(code) && code?.toLowerCase() === curParams?.code?.toLowerCase()}
        onPick={(country) => returnResult('country', { type, curParams: country })}
        keyword={keyword}
        onKeywordChange={setKeyword}
      />
    </PageView>
  );
}
