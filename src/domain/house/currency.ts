import { AppConfig } from '../../config/AppConfig';
import { EffectActions } from '../../config/EffectActions';
import { getDefaultCurrencyByLocal } from '../../core/values/regions';
import { useChoiceName } from '../places/useChoiceName';

/** Money by the name that the service has for it in the user's language, else by its code. */
export function useCurrencyName(code: string | null | undefined): string {
  const name = useChoiceName(EffectActions.REQUEST_CURRENCY_LIST, code);
  const known = code || getDefaultCurrencyByLocal().code;
  // The one currency whose code decides how its sums are written.
  return known === AppConfig.CURRENCY.ZH.code ? known : (name ?? known);
}
