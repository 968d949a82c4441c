import { useEffect, useState } from 'react';
import type { EffectActions } from '../../config/EffectActions';
import { isSame } from '../../core/values/json';
import { silent } from '../../net/client';
import { useAsk } from '../../store/hooks';
import type { Choice } from './model';

type Dictionary = typeof EffectActions.REQUEST_CURRENCY_LIST | typeof EffectActions.REQUEST_TIME_ZONE_LIST;

/** Returns the name of a currency or time zone in the user's language, or undefined until the list is loaded. */
export function useChoiceName(dictionary: Dictionary, code: string | null | undefined): string | undefined {
  const ask = useAsk();
  const [choices, setChoices] = useState<Choice[]>();
  const isNeeded = Boolean(code) && !choices;
  useEffect(() => {
    if (!isNeeded) return;
    void ask(dictionary, silent).then((answer) => {
      if (answer?.isSuccess) setChoices(answer.data);
    });
  }, [isNeeded, ask, dictionary]);
  return choices?.find((choice) => isSame(choice.code, code))?.displayName;
}
