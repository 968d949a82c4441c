import { EffectActions } from '@/config/EffectActions';
import {
  failure,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  success,
  watch,
  withLoading,
} from '@/store/effects';
import { requestLocationAddress, requestLocationSearch } from './mapServices';
import type { RegionInfo } from './model';
import { requestLocation } from './phonePosition';
import {
  fetchAreaInfoByAreaId,
  fetchAreaInfoByLatLon,
  fetchAreaTimeZoneInfoByAreaId,
  fetchCurrencyList,
  fetchDataCenterList,
  fetchPhoneAreaCodeList,
  fetchPhoneAreaCodeListV2,
  fetchRegionListByParentId,
  fetchTimeZoneList,
  getAllAreaCountryList,
  getAreaListByLevel,
  getCountryCode,
} from './regionApi';
import { transformRegionInfo } from './transforms';

type AreaId = string | number | null;
interface RegionIds extends Partial<Record<`level${1 | 2 | 3 | 4 | 5}`, AreaId>> {
  nationId?: AreaId;
}
/** Loads a country and the levels below it, up to the first missing id. Fails without the country. */
async function getRegionByIds({
  regionIds: { nationId, level1, level2, level3, level4, level5 },
  ...hooks
}: { regionIds: RegionIds } & ReadHooks): Promise<Result<RegionInfo[]>> {
  const ids = [nationId, level1, level2, level3, level4, level5];
  const gap = ids.findIndex((id) => !id);
  const known = (gap < 0 ? ids : ids.slice(0, gap)) as NonNullable<AreaId>[];
  const answers = await Promise.all(
    known.map((areaId) => fetchAreaInfoByAreaId({ areaId, dataTransformer: transformRegionInfo, ...hooks })),
  );
  const regions: RegionInfo[] = [];
  for (const answer of answers) {
    if (!answer.isSuccess) break;
    regions.push(answer.data);
  }
  return regions.length || !known.length ? success(regions) : failure();
}

/** Map pages pass positions as texts, which are empty before the first choice. */
type Degrees = number | string | null | undefined;
async function getRegionInfoByLatLon({
  latitude,
  longitude,
  ...hooks
}: { latitude: Degrees; longitude: Degrees } & ReadHooks): Promise<Result<RegionInfo[]>> {
  const isMissing = (degrees: Degrees) => degrees == null || degrees === '';
  if (isMissing(latitude) || isMissing(longitude)) return failure();
  return fetchAreaInfoByLatLon({ latitude: Number(latitude), longitude: Number(longitude), ...hooks });
}

const requests = {
  // Regions, and what depends on them
  [EffectActions.REQUEST_DATA_CENTER_LIST]: latest(fetchDataCenterList),
  [EffectActions.REQUEST_PHONE_AREA_CODES]: latest(fetchPhoneAreaCodeList),
  [EffectActions.REQUEST_PHONE_AREA_CODES_V2]: latest(fetchPhoneAreaCodeListV2),
  [EffectActions.REQUEST_COUNTRY_AREA_LIST]: latest((hooks: ReadHooks) =>
    getAreaListByLevel({ level: 1, ...hooks }),
  ),
  [EffectActions.REQUEST_ALL_COUNTRY_AREA_LIST]: latest(getAllAreaCountryList),
  [EffectActions.REQUEST_CURRENCY_LIST]: latest(fetchCurrencyList),
  [EffectActions.REQUEST_TIME_ZONE_LIST]: latest(fetchTimeZoneList),
  [EffectActions.REQUEST_REGION_LEVEL]: latest(getRegionInfoByLatLon),
  [EffectActions.REQUEST_REGION_LIST]: latest(fetchRegionListByParentId),
  [EffectActions.REQUEST_REGION_INFO]: latest(getRegionByIds),
  [EffectActions.REQUEST_REGION_TIME_ZONE_INFO]: latest(
    ({ areaId, ...hooks }: { areaId: string | number } & ReadHooks) =>
      fetchAreaTimeZoneInfoByAreaId({ areaId, dataTransformer: transformRegionInfo, ...hooks }),
  ),
  [EffectActions.REQUEST_CURRENT_REGION_INFO]: latest(getCountryCode),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_LOCATION]: latest(requestLocation),
  [EffectActions.REQUEST_LOCATION_ADDRESS]: withLoading(latest(requestLocationAddress)),
  [EffectActions.REQUEST_SEARCH_LOCATION]: withLoading(latest(requestLocationSearch)),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchPlacesEffect = () => watch(requests);
