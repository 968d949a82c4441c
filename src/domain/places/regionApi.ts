import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList } from '@/core/values/json';
import { get, getRequest, silent } from '@/net/client';
import type { ReadHooks } from '@/store/effects';
import type { Position } from './model';
import {
  readChoices,
  readDataCenterCountries,
  toSortedAreas,
  transformCurrentRegionInfo,
  transformPhoneAreaCode,
  transformRegionLevelList,
  transformRegionList,
} from './transforms';

/** Sent without a token: regions are needed before signing in. */
const region = (path: string, hooks: ReadHooks, params: object = {}) => ({
  url: ApiConfig.NGINX.REGION + path,
  params: { lan: getLanguageCode4API(), ...params },
  isToken: false,
  ...hooks,
});

interface AreaQuestion<Data> extends ReadHooks {
  areaId: string | number;
  dataTransformer(answer: unknown): Data;
}
export const fetchAreaInfoByAreaId = <Data>({ areaId, dataTransformer, ...hooks }: AreaQuestion<Data>) =>
  getRequest({ ...region(`/area/searchAreaById/${areaId}`, hooks), dataTransformer });
export const fetchAreaTimeZoneInfoByAreaId = <Data>({
  areaId,
  dataTransformer,
  ...hooks
}: AreaQuestion<Data>) =>
  getRequest({ ...region(`/area/searchAreaTimezoneById/${areaId}`, hooks), dataTransformer });

/** Returns the areas that contain a position, from the country down. */
export const fetchAreaInfoByLatLon = ({
  latitude,
  longitude,
  timeout,
  ...hooks
}: Position & ReadHooks & { timeout?: number }) =>
  get({
    ...region('/area/searchAreaDetailsByLatlon', hooks, { latitude, longitude }),
    timeout,
    dataTransformer: fromList(transformRegionLevelList),
  });

export const getAreaListByLevel = ({ level = 1, ...hooks }: { level?: number } & ReadHooks) =>
  get({ ...region(`/area/searchAreaListByLevel/${level}`, hooks), dataTransformer: fromList(toSortedAreas) });

export const fetchRegionListByParentId = ({
  regionId,
  ...hooks
}: { regionId: string | number } & ReadHooks) =>
  get({
    ...region(`/area/searchAreaListByPid/${regionId}`, hooks),
    dataTransformer: fromList(transformRegionList),
  });

export const getAllAreaCountryList = ({ keyword, ...hooks }: { keyword?: string } & ReadHooks) =>
  get({
    ...region('/area/searchAreaCountryList', hooks, { keyword }),
    dataTransformer: fromList(toSortedAreas),
  });

interface CountryQuestion extends ReadHooks {
  keyword?: string;
  isElsewhere?: boolean;
  timeout?: number;
}
export const fetchDataCenterList = ({ keyword, isElsewhere, timeout, ...hooks }: CountryQuestion) =>
  getRequest({
    ...region('/area/searchAreaCountryList', hooks, { keyword }),
    isElsewhere,
    timeout,
    dataTransformer: fromList(readDataCenterCountries),
  });

export const fetchPhoneAreaCodeList = (hooks: ReadHooks) =>
  getRequest({
    ...region('/dict/listPhonePrefix', hooks),
    dataTransformer: fromList(transformPhoneAreaCode),
  });
export const fetchPhoneAreaCodeListV2 = (hooks: ReadHooks) =>
  getRequest({
    ...region('/dict/listPhonePrefix/v2', hooks),
    dataTransformer: fromList(transformPhoneAreaCode),
  });

export const fetchTimeZoneList = (hooks: ReadHooks) =>
  get({ ...region('/dict/listTimezone', hooks), dataTransformer: fromList(readChoices) });
export const fetchCurrencyList = (hooks: ReadHooks) =>
  get({ ...region('/dict/listCurrency', hooks), dataTransformer: fromList(readChoices) });

/** Returns the country of the phone's network address. */
export const getCountryCode = ({ signal }: ReadHooks) =>
  get({
    url: `${ApiConfig.NGINX.REGION}/ip/getCountryCode`,
    isToken: false,
    dataTransformer: transformCurrentRegionInfo,
    signal,
    ...silent,
  });

export const weatherAt =
  (time: 'now' | 'realtime') =>
  <Data>({
    latitude,
    longitude,
    dataTransformer,
    ...hooks
  }: Position & ReadHooks & { dataTransformer(answer: never): Data }) =>
    getRequest({
      url: `${ApiConfig.NGINX.WEATHER}/weather/${time}/lonlat`,
      params: { latitude, longitude },
      dataTransformer,
      ...hooks,
    });
export const fetchNowWeatherInfoByLatLon = weatherAt('now');
