import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { getDefaultCurrencyByLocal } from '@/core/values/regions';
import { useChoiceName } from '@/domain/places/useChoiceName';

/** Returns the currency to show for a house that may have none. */
export const getShownCurrency = (code: string | null | undefined): string =>
  code ?? getDefaultCurrencyByLocal().code;

/** Returns the currency's name in the user's language, or its code while the name is unknown. */
export function useCurrencyName(code: string | null | undefined): string {
  const name = useChoiceName(EffectActions.REQUEST_CURRENCY_LIST, code);
  const known = getShownCurrency(code);
  // Sums in this currency are formatted by its code.
  return known === AppConfig.CURRENCY.ZH.code ? known : (name ?? known);
}
