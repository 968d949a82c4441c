import { AppConfig } from '@/config/AppConfig';
import type { RouteName } from '@/config/routes';
import { StorageKeys } from '@/config/StorageKeys';
import { forgetDevicePasswords } from '@/core/devicePasswords';
import { checkAddresses, checkDebugEnable } from '@/core/environment';
import { LAST_VALUES } from '@/core/houseCache';
import { initI18n } from '@/core/i18n';
import { navigationRef } from '@/core/navigation/navigation';
import { getIsSupportDebug, setGlobalFontType, setIsSupportDebug } from '@/core/settings';
import { StorageUtil } from '@/core/storage';
import { getFontStandardTypeByLocal } from '@/core/textSize';
import { moveTokensToSecureStorage, TOKEN_KEYS } from '@/core/tokens';
import { findFirstPage } from '@/domain/account/session/launch';
import { dropLeftovers } from '@/domain/account/session/signOut';
import { recordError } from './errorHandler';
import { RootStore } from './store/RootStore';

/** Stored values that the start needs. */
// biome-ignore format: a table is read by its rows
const REMEMBERED: string[] = [
  StorageKeys.API_ENVIRONMENT_KEY, StorageKeys.DATA_CENTER_KEY, StorageKeys.DATA_CENTER_USER_AREA,
  StorageKeys.LANGUAGE_SELECT, StorageKeys.DEFAULT_LANGUAGE, StorageKeys.IS_NEED_SHOW_FONT_SET_TIPS,
  StorageKeys.LOGIN_USER_CONFIG_INFO, StorageKeys.DEFAULT_HOUSE, LAST_VALUES, ...TOKEN_KEYS, 'hasLongWords',
];

/** Steps that run before the first screen. If one fails, its default stays in force. */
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
  await checkAddresses();
  const firstPage = await findFirstPage(RootStore.dispatch);
  // Storage reads run one after another, so less urgent ones wait until live values have been requested.
  for (const tidy of [dropLeftovers, forgetDevicePasswords])
    void tidy().catch((error) => recordError(error, false));
  return firstPage;
}

export interface Start {
  /** Set when all steps are done. */
  firstPage?: RouteName;
  end: Promise<RouteName>;
}

export function startUp(): Start {
  const start: Start = { end: StorageUtil.readAhead(REMEMBERED, prepare) };
  start.end.then(
    (firstPage) => {
      start.firstPage = firstPage;
    },
    () => {},
  );
  return start;
}

let early: Start | undefined;

/** Starts before the first render. In browsers it even ends before, so that the first page appears at once. */
export function startEarly(): void {
  early = startUp();
}

/** Returns the running start, or begins a new one for a window that Android has opened again. */
export function takeStart(): Start {
  const start = early ?? startUp();
  early = undefined;
  return start;
}
