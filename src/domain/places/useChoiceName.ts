import type { EffectActions } from '@/config/EffectActions';
import { isSame } from '@/core/values/json';
import { useAnswer } from '@/store/useAnswer';
import type { Choice } from './model';

type Dictionary = typeof EffectActions.REQUEST_CURRENCY_LIST | typeof EffectActions.REQUEST_TIME_ZONE_LIST;

/** Returns the name of a currency or time zone in the user's language, or undefined until the list is loaded. */
export function useChoiceName(dictionary: Dictionary, code: string | null | undefined): string | undefined {
  const choices = useAnswer<Choice[]>(code ? dictionary : null, (ask) => ask(dictionary, {}), {
    isKept: true,
  });
  return choices.data?.find((choice) => isSame(choice.code, code))?.displayName;
}
