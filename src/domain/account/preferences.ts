import { EffectActions } from '@/config/EffectActions';
import { TemperatureUnitType } from '@/config/enums';
import {
  getGlobalFontType,
  setGlobal24HourMode,
  setGlobalDateDisplayType,
  setGlobalDateFormatType,
  setGlobalDecimalPointType,
  setGlobalTemperaturnUnit,
} from '@/core/settings';
import { toRecord } from '@/core/values/json';
import type { Send } from '@/store/finish';
import { inTurn } from '@/store/turns';
import type { DisplaySettings, NewPreferences } from './model';
import { getLoginUserConfigInfo, saveLoginUserConfigInfo } from './session/loginMemory';

/** How each setting takes effect. Unknown values come from storage or from a newer version of the service. */
const APPLY: Record<keyof DisplaySettings, (value: unknown) => void> = {
  tempUnit: (unit) =>
    setGlobalTemperaturnUnit(
      Object.values(TemperatureUnitType).find(({ key }) => key === toRecord(unit)['key']),
    ),
  dateDisplayType: setGlobalDateDisplayType,
  dateFormatType: setGlobalDateFormatType,
  is24Hour: (is24Hour) => typeof is24Hour === 'boolean' && setGlobal24HourMode(is24Hour),
  decimalPointType: setGlobalDecimalPointType,
};
export const applyPreferences = (preferences: { [Name in keyof DisplaySettings]?: unknown }): void => {
  for (const name of Object.keys(APPLY) as (keyof DisplaySettings)[]) APPLY[name](preferences[name]);
};

/** Applies the stored settings when the app starts, before the service answers. */
export const applyStoredPreferences = async (): Promise<void> =>
  applyPreferences(await getLoginUserConfigInfo());

/**
 * Saves changed settings of the account. They take effect when the app restarts: open views hold texts, values and
 * units in the former ones. The service accepts only the whole record, so the newest one is loaded first: another phone
 * may have changed the other settings.
 */
export async function savePreferences(
  send: Send,
  { fontType = getGlobalFontType(), ...change }: Partial<NewPreferences>,
): Promise<void> {
  await inTurn('preferences', async () => {
    const newest = await send(EffectActions.REQUEST_USER_SETTING, {}, 'own_not_saved');
    const preferences = { ...newest, ...change };
    await send(EffectActions.REQUEST_SET_TEMP_UNIT, { ...preferences, fontType }, 'own_not_saved');
    await saveLoginUserConfigInfo(preferences);
  });
}
