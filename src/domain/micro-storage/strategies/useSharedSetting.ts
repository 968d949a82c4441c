import { useRef } from 'react';
import { toRecord, toText } from '../../../core/values/json';
import { type FailureHooks, failure, type Result } from '../../../store/effects';
import { saveOrAsk } from '../../../store/saveOrAsk';

interface SharedSetting<Setting> {
  /** As the page has read it. */
  loaded: Setting | undefined;
  read(hooks: FailureHooks): Promise<Result<Setting> | null>;
  /** What the service is sent: the same for equal settings. */
  toSent(setting: Setting): object;
}

/** Saves settings that another phone may have changed since the page has read them. */
export function useSharedSetting<Setting>({ loaded, read, toSent }: SharedSetting<Setting>) {
  const nameVersion = (setting: Setting) => JSON.stringify(toSent(setting));
  /** Versions that this page has sent. They may be stored although publishing them failed, and are no reason to ask. */
  const sent = useRef<string[]>([]);

  return <Data>(
    edited: Setting,
    hooks: FailureHooks,
    send: () => Promise<Result<Data> | null>,
  ): Promise<Result<Data> | null> =>
    saveOrAsk<Data, string>(
      async (replaced) => {
        const stored = await read(hooks);
        if (!stored?.isSuccess) return stored;
        const version = nameVersion(stored.data);
        const isKnown = loaded !== undefined && version === nameVersion(loaded);
        if (!isKnown && version !== replaced && !sent.current.includes(version))
          return failure({ savedMeanwhile: version });
        sent.current.push(nameVersion(edited));
        return send();
      },
      (answer) =>
        answer.isSuccess ? undefined : (toText(toRecord(answer.data)['savedMeanwhile']) ?? undefined),
      'own_settings_changed_meanwhile',
    );
}
