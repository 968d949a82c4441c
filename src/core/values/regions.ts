import { DataCenterType } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { checkCurrentLanguageIsChinese } from '../i18n';

export const CHINA = { id: '44', code: 'CN' };
const { MAINLAND, ABROAD } = AppConfig.LOCAL;

// ---- Mainland China or abroad: positions store the answer as a LOCAL code, 1 or 2 ----

export const checkIsInChinaByDataCenter = (dataCenterKey?: string | null): boolean =>
  dataCenterKey === DataCenterType.CHINA.key;

/** A position without a code counts as mainland. */
export const isLocationInChina = (local?: number | null): boolean => !local || local === MAINLAND.key;

export const isRegionInChina = (regionId?: string | number | null): boolean => String(regionId) === CHINA.id;

export const isRegionInChinaByCode = (countryCode?: string | null): boolean =>
  countryCode?.toUpperCase() === CHINA.code;

/** Uses the position. Without one it uses the region, and without both the language. */
export function checkIsInChinaByLocationAndLanguage(
  local?: number | null,
  regionId?: string | number | null,
): boolean {
  if (local) return isLocationInChina(local);
  return regionId ? isRegionInChina(regionId) : checkCurrentLanguageIsChinese();
}

export const parseLocalByCountryCode = (countryCode?: string | null): number =>
  (isRegionInChinaByCode(countryCode) ? MAINLAND : ABROAD).key;
export const parseLocalByLanguage = (): number => (checkCurrentLanguageIsChinese() ? MAINLAND : ABROAD).key;

// ---- Settings that depend on it ----

export function parseMapTypeByIsInChina(isInChina = true) {
  const { IS_USE_AMAP, IS_USE_GOOGLE_MAP, AMAP, GOOGLE_MAP, MAPBOX } = AppConfig.MAP;
  if (isInChina && IS_USE_AMAP) return AMAP;
  return IS_USE_GOOGLE_MAP ? GOOGLE_MAP : MAPBOX;
}

export const getDefaultCurrencyByLocal = () =>
  checkCurrentLanguageIsChinese() ? AppConfig.CURRENCY.ZH : AppConfig.CURRENCY.EN;
