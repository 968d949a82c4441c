import { useRef } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { withProgressDialog } from '@/domain/device/orders/sendOrder';
import type { FailureHooks, Result } from '@/store/effects';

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
    for (;;) {
      const stored = await withProgressDialog(read, (answer) => answer.isSuccess);
      if (!stored?.isSuccess) return false;
      const version = nameVersion(stored.data);
      if (known.includes(version)) break;
      const question = { message: i18nt('own_settings_changed_meanwhile'), confirmText: i18nt('sure') };
      if (!(await HudUtil.ask(question))) return false;
      known.push(version);
    }
    sent.current.push(nameVersion(edited));
    return true;
  };
}
