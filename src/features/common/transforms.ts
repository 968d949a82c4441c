import { QuickRefreshState } from '../../config/enums';
import { toRecord } from '../../core/values/json';
import { isRegionInChinaByCode } from '../../core/values/regions';
import type { Announcement, Area, CurrentRegion, PhoneArea, RegionInfo } from './model';

/** The service answers "nothing found" in several ways. */
export const toList = <Row>(answer: unknown): Row[] => (Array.isArray(answer) ? answer : []);

const byName = (a: Area, b: Area) => (a.name ?? '').localeCompare(b.name ?? '');
export const toSortedAreas = (answer: unknown): Area[] => [...toList<Area>(answer)].sort(byName);

export const transformRegionInfo = (area: Area): RegionInfo => ({ ...area, timezone: area.defaultTimezone });

/** The areas around a position: the service begins with the smallest, readers with the country. */
export const transformRegionLevelList = (answer: unknown): RegionInfo[] =>
  toList<Area>(answer).map(transformRegionInfo).reverse();

/** Choices are kept with a house, so they hold only what belongs there. */
export const transformRegionList = (answer: unknown): RegionInfo[] =>
  toSortedAreas(answer).map(
    ({
      id,
      latitude,
      longitude,
      name,
      totalLevel,
      parentId,
      level,
      code,
      defaultTimezone,
      defaultCurrency,
    }) => ({
      ...{ id, latitude, longitude, name, totalLevel, parentId, level, code },
      timezone: defaultTimezone,
      defaultCurrency,
    }),
  );

export const transformCurrentRegionInfo = (answer?: { code?: string } | null): CurrentRegion => ({
  ...answer,
  isInChina: isRegionInChinaByCode(answer?.code),
});

interface PhonePrefixRow {
  countryCode?: string;
  countryName?: string;
  phonePrefix?: string;
  nationalFlagPath?: string;
}
export const transformPhoneAreaCode = (answer: unknown): PhoneArea[] =>
  toList<PhonePrefixRow>(answer).map(({ countryCode, countryName, phonePrefix, nationalFlagPath }) => ({
    areaCode: countryCode,
    areaName: countryName,
    phonePrefix,
    flagUrl: nationalFlagPath,
  }));

/** Of a house or a device; null for one that this app does not know. */
export const readQuickRefreshState = (answer: unknown): { status: QuickRefreshState | null } => ({
  status: Object.values(QuickRefreshState).find((each) => each === toRecord(answer)['status']) ?? null,
});

export const transformAwscUsingState = (answer: unknown): { isUsingAwsc: boolean } => ({
  isUsingAwsc: Number(answer) === 1,
});

export const transformAnnouncement = ({
  timezone,
  timeZone,
  valid,
  ...announcement
}: Announcement & Record<'timezone' | 'timeZone' | 'valid', unknown>): Announcement => announcement;
