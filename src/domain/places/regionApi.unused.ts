import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { toRecord, toText } from '@/core/values/json';
import { get, getRequest } from '@/net/client';
import type { ReadHooks } from '@/store/effects';
import { weatherAt } from './regionApi';

/** Returns the country of any network address. */
export const getCountryCodeByIp = ({ ip, ...hooks }: { ip: string } & ReadHooks) =>
  get({
    url: `${ApiConfig.NGINX.REGION}/ip/searchCountryCode`,
    params: { ip },
    isToken: false,
    dataTransformer: toText,
    ...hooks,
  });

/** Returns the phone's public network address. */
export const queryDeviceIp = (hooks: ReadHooks = {}) =>
  get({
    hostName: 'ipPort',
    url: '',
    isToken: false,
    timeout: AppConfig.FETCH_IP_TIMEOUT,
    dataTransformer: (answer: unknown) => toText(toRecord(answer)['ip']),
    ...hooks,
  });

/** Returns the areas below another one in which the user has houses. */
export const fetchPlantAreaListByParentId = ({
  regionId,
  ...hooks
}: { regionId: string | number } & ReadHooks) =>
  get({
    url: `${ApiConfig.NGINX.WEATHER}/area/user/station/area/list/${regionId}`,
    params: { lan: getLanguageCode4API() },
    ...hooks,
  });

/** Loads the forecast for a region, which is given by the ids of its levels. */
export const fetchWeatherForecastInfo = <Data>({
  regionNationId,
  regionLevel1 = '',
  regionLevel2 = '',
  dataTransformer,
  ...hooks
}: {
  regionNationId: string | number;
  regionLevel1?: string | number;
  regionLevel2?: string | number;
  dataTransformer(answer: unknown): Data;
} & ReadHooks) =>
  getRequest({
    url: `${ApiConfig.NGINX.REGION}/weather/searchForecast`,
    params: { regionNationId, regionLevel1, regionLevel2, lan: getLanguageCode4API() },
    dataTransformer,
    ...hooks,
  });

export const fetchWeatherInfoByLatLon = weatherAt('realtime');

interface PastMonth extends ReadHooks {
  year: number;
  month: number;
  regionNationId: string | number;
  regionLevel1?: string | number;
  regionLevel2?: string | number;
  timezone: string;
}
const pastWeather =
  <Time extends PastMonth>(period: 'day' | 'month') =>
  ({ signal, errorHandler, fetchErrorHandler, ...time }: Time) =>
    get({
      url: `${ApiConfig.NGINX.WEATHER}/weather/record/${period}`,
      params: { regionLevel1: '', regionLevel2: '', ...time },
      signal,
      errorHandler,
      fetchErrorHandler,
    });
export const getWeatherRecord4Day = pastWeather<PastMonth & { day: number }>('day');
export const getWeatherRecord4Month = pastWeather('month');
