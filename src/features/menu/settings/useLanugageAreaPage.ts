import { useState } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import {
  changeDefaultLanguage,
  changeLanguage,
  cleanLanguage,
  getCurrentLanguage,
  getIsFollowSystemLanguage,
  getSupportedLanguageList,
  i18nt,
  type LanguageCode,
  parseLanguageDesc,
} from '@/core/i18n';
import { restartApp } from '@/core/phone/restart';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import { tellFailure } from '@/store/finish';
import { wait } from '@/store/waits';

/** Milliseconds that the native part needs to apply the language. */
const NATIVE_MS = 200;

/** Null: follow the phone's language. */
type Choice = LanguageCode | null;

async function apply(code: Choice): Promise<void> {
  const isStored = await (code ? changeLanguage(code) : cleanLanguage());
  if (!isStored) return void tellFailure('own_not_saved');
  // If the app does not support the phone's language, it keeps the current one.
  if (!code) await changeDefaultLanguage(getCurrentLanguage());
  await new Promise((done) => setTimeout(done, NATIVE_MS));
  await restartApp();
}

export function useLanugageAreaPage() {
  const { dataCenterName } = useDataCenter();
  const [isPicking, setPicking] = useState(false);
  const choices: Choice[] = [null, ...getSupportedLanguageList().map(({ code }) => code)];
  const current: Choice = getIsFollowSystemLanguage() ? null : getCurrentLanguage();
  const nameOf = (choice: Choice) => (choice ? parseLanguageDesc(choice) : i18nt('log_in_follow_system'));

  return {
    areaName: dataCenterName,
    languageName: nameOf(current),
    isPicking,
    titles: choices.map(nameOf),
    selectedIndex: choices.indexOf(current),
    openPicker() {
      addFirebaseLogEvent(EventNameType.MINE_LANGUAGE_LASET_TEXT);
      setPicking(true);
    },
    closePicker: () => setPicking(false),
    pick(index: number) {
      const choice = choices[index] ?? null;
      if (choice === null && current === null) return;
      setPicking(false);
      void wait(() => apply(choice));
    },
    explainArea: () => HudUtil.showToast(i18nt('setting_change_area_tip')),
  };
}
