import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '../i18n';
import {
  CHINA,
  checkIsInChinaByLocationAndLanguage,
  isRegionInChina,
  parseMapTypeByIsInChina,
} from './regions';

const { MAINLAND, ABROAD } = AppConfig.LOCAL;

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
