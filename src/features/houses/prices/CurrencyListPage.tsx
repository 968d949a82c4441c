import { EffectActions } from '@/config/EffectActions';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { isSame } from '@/core/values/json';
import type { Choice } from '@/domain/places/model';
import { useAnswer } from '@/store/useAnswer';
import { ChoiceList } from '@/ui/forms/ChoiceList';
import { PageView } from '@/ui/page/PageView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** The choice is returned to the previous page. */
    CurrencyListPage: { currency: string | null };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    currency: Choice;
  }
}

export function CurrencyListPage() {
  const { currency } = useParams('CurrencyListPage');
  const { data, state, retry } = useAnswer(
    'currencies',
    (ask) => ask(EffectActions.REQUEST_CURRENCY_LIST, {}),
    { isKept: true },
  );
  return (
    <PageView isScrolling={false} style={{ padding: 0 }}>
      <ChoiceList
        rows={data ?? null}
        isFailed={state === 'failed'}
        onReload={retry}
        getName={({ displayName }) => displayName}
        isSelected={({ code }) => isSame(code, currency)}
        onPick={(chosen) => returnResult('currency', chosen)}
      />
    </PageView>
  );
}
