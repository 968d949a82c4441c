import { DataCenterType } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { checkCurrentLanguageIsChinese, i18nt } from '../i18n';

const CHINA = { id: '44', code: 'CN' };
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

// ---- Called by nothing yet ----

export const parseLocalByNationId = (regionId?: string | number | null): number =>
  (isRegionInChina(regionId) ? MAINLAND : ABROAD).key;

export const parseMapTypeByLocationInfo = (local?: number | null, regionId?: string | number | null) =>
  parseMapTypeByIsInChina(checkIsInChinaByLocationAndLanguage(local, regionId));

/** Returns the region to use if the service cannot tell where the phone is. */
export const getDefaultBusinessAreaCode = () => ({
  name: i18nt('china'),
  ...CHINA,
  defaultTimezone: 'PRC',
  defaultCurrency: 'CNY',
  level: 1,
  totalLevel: 4,
  parentId: 0,
  longitude: '109.49081',
  latitude: '36.596537',
});

interface PhoneArea {
  areaCode?: string | number;
  phonePrefix?: string;
}

/** Asleep: `findPhoneAreaInfo` in `domain/places/usePhoneAreas.ts` decides. */
export function findPhoneAreaInfo<Area extends PhoneArea>(
  areas: readonly Area[] | null | undefined,
  areaCode?: string | number | null,
): Area | undefined {
  if (!areaCode) return undefined;
  return areas?.findLast((area) => String(area.areaCode) === String(areaCode)) ?? areas?.[0];
}

export const findPhonePrefixIndex = (
  areas: readonly PhoneArea[] | null | undefined,
  phonePrefix: string,
): number => areas?.findIndex((area) => area.phonePrefix === phonePrefix) ?? -1;

/**
 * Returns the index of the country that the phone is in. `regions` are those around its position, from the
 * country down.
 */
export function getCurrentPhonePrefixIndexWithLocation(
  areas: readonly { countryCode?: string }[] | null | undefined,
  regions: readonly { level: number; code: string }[],
): number {
  const country = regions.length === 1 ? regions[0] : regions.find(({ level }) => level === 1);
  return (country && areas?.findIndex(({ countryCode }) => countryCode === country.code)) ?? -1;
}
