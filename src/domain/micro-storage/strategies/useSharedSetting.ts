import { useRef } from 'react';
import type { FailureHooks, Result } from '../../../store/effects';
import { saveOrConfirm } from '../../../store/saveOrConfirm';
import { withProgressDialog } from '../../device/orders/sendOrder';

interface SharedSetting<Setting> {
  /** The setting as the page has loaded it. */
  loaded: Setting | undefined;
  read(hooks: FailureHooks): Promise<Result<Setting> | null>;
  /** Returns the data to send. Must be equal for equal settings. */
  toSent(setting: Setting): object;
}

/**
 * Protects settings that another phone may have changed since the page has loaded them. Call the returned
 * function before each save. If it resolves to false, keep the stored settings: people want that, or the
 * settings could not be read.
 */
export function useSharedSetting<Setting>({ loaded, read, toSent }: SharedSetting<Setting>) {
  const nameVersion = (setting: Setting) => JSON.stringify(toSent(setting));
  /** Versions that this page has sent. They may be stored even if publishing failed, and need no question. */
  const sent = useRef<string[]>([]);

  return async (edited: Setting): Promise<boolean> => {
    const known = loaded === undefined ? [...sent.current] : [...sent.current, nameVersion(loaded)];
    const stored = await saveOrConfirm<Setting, string>(
      (agreed) => {
        if (agreed) known.push(agreed);
        return withProgressDialog(read, (answer) => answer.isSuccess);
      },
      (answer) => {
        const version = answer.isSuccess && nameVersion(answer.data);
        return !version || known.includes(version) ? undefined : version;
      },
      'own_settings_changed_meanwhile',
    );
    if (!stored?.isSuccess) return false;
    sent.current.push(nameVersion(edited));
    return true;
  };
}
