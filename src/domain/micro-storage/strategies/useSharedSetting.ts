import { useRef } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import type { FailureHooks, Result } from '../../../store/effects';
import { followSetting } from './followPublish';

interface SharedSetting<Setting> {
  /** As the page has read it. */
  loaded: Setting | undefined;
  read(hooks: FailureHooks): Promise<Result<Setting> | null>;
  /** What the service is sent: the same for equal settings. */
  toSent(setting: Setting): object;
}

/**
 * For settings that another phone may have changed since the page has read them. Call what it returns before each
 * save: false means that the stored settings stay, because people want that or because they could not be read.
 */
export function useSharedSetting<Setting>({ loaded, read, toSent }: SharedSetting<Setting>) {
  const nameVersion = (setting: Setting) => JSON.stringify(toSent(setting));
  /** Versions that this page has sent. They may be stored although publishing them failed, and are no reason to ask. */
  const sent = useRef<string[]>([]);

  return async (edited: Setting): Promise<boolean> => {
    const known = loaded === undefined ? [...sent.current] : [...sent.current, nameVersion(loaded)];
    while (true) {
      const stored = await followSetting(read, (answer) => answer.isSuccess);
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
