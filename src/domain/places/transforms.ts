import { getCurrentLanguage } from '@/core/i18n';
import { type JsonRecord, toId, toNumber, toRecord, toRecords, toText } from '@/core/values/json';
import { isRegionInChinaByCode } from '@/core/values/regions';
import type { Area, Choice, CurrentRegion, DataCenterCountry, PhoneArea, RegionInfo } from './model';

const text = (value: unknown): string | undefined => toText(value) ?? undefined;
const number = (value: unknown): number | undefined => toNumber(value) ?? undefined;

/** Skips areas without an id. */
function readArea(row: JsonRecord): Area[] {
  const id = toId(row['id']);
  if (id === null) return [];
  return [
    {
      id,
      name: toText(row['name']) ?? '',
      code: text(row['code']),
      level: number(row['level']),
      totalLevel: number(row['totalLevel']),
      parentId: toId(row['parentId']) ?? undefined,
      latitude: text(row['latitude']),
      longitude: text(row['longitude']),
      defaultTimezone: text(row['defaultTimezone']),
      defaultCurrency: text(row['defaultCurrency']),
    },
  ];
}
const readAreas = (answer: unknown): Area[] => toRecords(answer).flatMap(readArea);

export function toSortedAreas(answer: unknown): Area[] {
  // One for all: Android takes long to make one, and would do so for each comparison.
  const { compare } = new Intl.Collator(getCurrentLanguage());
  return readAreas(answer).sort((a, b) => compare(a.name, b.name));
}

const addZone = (area: Area): RegionInfo => ({ ...area, timezone: area.defaultTimezone });

export function transformRegionInfo(answer: unknown): RegionInfo {
  const [area] = readArea(toRecord(answer));
  if (!area) throw new Error('The service answered without an area.');
  return addZone(area);
}

/** Returns the areas around a position from the country down. The service sends them the other way round. */
export const transformRegionLevelList = (answer: unknown): RegionInfo[] =>
  readAreas(answer).map(addZone).reverse();

/** Drops other fields, because these records are stored with a house. */
export const transformRegionList = (answer: unknown): RegionInfo[] =>
  toSortedAreas(answer).map(({ defaultTimezone, ...area }) => ({ ...area, timezone: defaultTimezone }));

export const readDataCenterCountries = (answer: unknown): DataCenterCountry[] =>
  toRecords(answer).flatMap((row) =>
    readArea(row).map((area) => ({
      ...area,
      lan: Object.fromEntries(
        Object.entries(toRecord(row['lan'])).flatMap(([code, name]) => {
          const known = toText(name);
          return known ? [[code, known]] : [];
        }),
      ),
    })),
  );

export function transformCurrentRegionInfo(answer: unknown): CurrentRegion {
  const code = text(toRecord(answer)['code']);
  return { code, isInChina: isRegionInChinaByCode(code) };
}

export const transformPhoneAreaCode = (answer: unknown): PhoneArea[] =>
  toRecords(answer).map((row) => ({
    areaCode: text(row['countryCode']),
    areaName: text(row['countryName']),
    phonePrefix: text(row['phonePrefix']),
    flagUrl: text(row['nationalFlagPath']),
  }));

/** Reads currencies or time zones. Rows without a code are left out. */
export const readChoices = (answer: unknown): Choice[] =>
  toRecords(answer).flatMap((row) => {
    const code = toText(row['code']);
    if (!code) return [];
    return [{ code, displayName: toText(row['displayName']) ?? code, symbol: text(row['symbol']) }];
  });
