import { EffectActions } from '../../config/EffectActions';
import { getGlobalFontType } from '../../core/settings';
import type { Send } from '../../store/finish';
import type { NewPreferences } from './model';
import { saveLoginUserConfigInfo } from './session/loginMemory';

/**
 * Saves changed settings of the account, which take effect when the app restarts. The service accepts only the whole
 * record, so the newest one is loaded first: another phone may have changed the other settings.
 */
export async function savePreferences(
  send: Send,
  { fontType = getGlobalFontType(), ...change }: Partial<NewPreferences>,
): Promise<void> {
  const newest = await send(EffectActions.REQUEST_USER_SETTING, {}, 'own_not_saved');
  const preferences = { ...newest, ...change };
  await send(EffectActions.REQUEST_SET_TEMP_UNIT, { ...preferences, fontType }, 'own_not_saved');
  await saveLoginUserConfigInfo(preferences);
}
