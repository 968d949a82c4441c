import { useEffect, useState } from 'react';
import { AppConfig } from '../../config/AppConfig';
import { EffectActions } from '../../config/EffectActions';
import { getDefaultCurrencyByLocal } from '../../core/values/regions';
import { silent } from '../../net/client';
import { useAsk } from '../../store/hooks';
import type { Choice } from '../places/model';

/** Money by the name that the service has for it in the user's language, else by its code. */
export function useCurrencyName(code: string | null | undefined): string {
  const ask = useAsk();
  const [currencies, setCurrencies] = useState<Choice[]>();
  const isNeeded = Boolean(code) && !currencies;
  useEffect(() => {
    if (!isNeeded) return;
    void ask(EffectActions.REQUEST_CURRENCY_LIST, silent).then((answer) => {
      if (answer?.isSuccess) setCurrencies(answer.data);
    });
  }, [isNeeded, ask]);
  const known = code || getDefaultCurrencyByLocal().code;
  // The one currency whose code decides how its sums are written.
  if (known === AppConfig.CURRENCY.ZH.code) return known;
  return currencies?.find((currency) => currency.code === known)?.displayName ?? known;
}
