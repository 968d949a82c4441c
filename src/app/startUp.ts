import { AppConfig } from '../config/AppConfig';
import type { RouteName } from '../config/routes';
import { forgetDevicePasswords } from '../core/devicePasswords';
import { checkAddresses, checkDebugEnable } from '../core/environment';
import { initI18n } from '../core/i18n';
import { getFontStandardTypeByLocal } from '../core/localFlags';
import { navigationRef } from '../core/navigation/navigation';
import { getIsSupportDebug, setGlobalFontType, setIsSupportDebug } from '../core/settings';
import { moveTokensToSecureStorage } from '../core/tokens';
import { findFirstPage } from '../domain/account/session/launch';
import { dropLeftovers } from '../domain/account/session/signOut';
import { recordError } from './errorHandler';
import { RootStore } from './store/RootStore';

/** What must be in place before the first screen; a step that fails leaves its default in force. */
const steps = [
  async () => {
    setIsSupportDebug(await checkDebugEnable());
    // Browser tests open every screen by its name.
    if (getIsSupportDebug()) Object.assign(globalThis, { navigationRef });
  },
  initI18n,
  moveTokensToSecureStorage,
  async () => {
    if (AppConfig.IS_USE_CUSTOM_FONT_SIZE) setGlobalFontType(await getFontStandardTypeByLocal());
  },
];

async function prepare(): Promise<RouteName> {
  for (const step of steps) await step().catch((error) => recordError(error, false));
  void dropLeftovers().catch((error) => recordError(error, false));
  void forgetDevicePasswords().catch((error) => recordError(error, false));
  await checkAddresses();
  return findFirstPage(RootStore.dispatch);
}

export interface Start {
  /** Known at the end. */
  firstPage?: RouteName;
  end: Promise<RouteName>;
}

/** Begins before anything is drawn; in a browser it is over by then, and the first page is the first thing seen. */
export function startUp(): Start {
  const start: Start = { end: prepare() };
  start.end.then(
    (firstPage) => {
      start.firstPage = firstPage;
    },
    () => {},
  );
  return start;
}
