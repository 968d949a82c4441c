import { AppConfig } from '@/config/AppConfig';
import type { ApiInfo } from '@/config/apiEnvironments';
import { checkCurrentLanguageIsChinese, getLanguageCode4API } from '@/core/i18n';
import { type JsonRecord, toList, toRecord, toRecords } from '@/core/values/json';
import { parseMapTypeByIsInChina } from '@/core/values/regions';
import { get } from '@/net/client';
import { failure, type ReadHooks, type Result, success } from '@/store/effects';
import { transformLocation2AMap } from './chinaMap';
import type { Place, Position } from './model';

interface Question {
  path: string;
  params: Record<string, unknown>;
}
interface MapService {
  hostName: keyof ApiInfo;
  /**
   * Writes a measured position the way this service expects it: in its order, and shifted for the maps of
   * mainland China.
   */
  write(position: Position): string;
  findAddress(position: string): Question;
  /** `near` lists close places first. */
  search(keywords: string, near?: string): Question;
  /** The answers to both questions contain the same rows. */
  readAddress(answer: JsonRecord): unknown;
  readPlaces(answer: JsonRecord): Place[];
}

const { AMAP, MAPBOX, GOOGLE_MAP } = AppConfig.MAP;
const inChinese = (chinese: string) => (checkCurrentLanguageIsChinese() ? chinese : 'en');

const amap: MapService = {
  hostName: 'amap',
  write(position) {
    const { latitude, longitude } = transformLocation2AMap(position);
    return `${longitude},${latitude}`;
  },
  findAddress: (location) => ({
    path: '/v3/geocode/regeo',
    params: { ...amapParams('base'), location },
  }),
  search: (keywords, location) => ({
    path: '/v3/place/text',
    params: { ...amapParams('all'), keywords, location },
  }),
  readAddress: (answer) => toRecord(answer['regeocode'])['formatted_address'],
  readPlaces: (answer) =>
    toRecords(answer['pois']).map(({ name, address, location }) => ({
      center: typeof location === 'string' && location.includes(',') ? location.split(',').map(Number) : [],
      name: findName(name) ?? '',
      fullAddress: findName(address) ?? '',
    })),
};
const amapParams = (extensions: 'base' | 'all') => ({
  key: AMAP.SERACH_KEY,
  output: 'json',
  offset: '0',
  page: '1',
  extensions,
  language: inChinese('zh'),
});

const nameFeature = (feature: JsonRecord = {}) =>
  (checkCurrentLanguageIsChinese() && findName(feature['place_name_zh-Hans'])) ||
  findName(feature['place_name']);
const mapboxQuestion = (wanted: string, params: Question['params']): Question => ({
  path: `/v5/mapbox.places/${wanted}.json`,
  params: { access_token: MAPBOX.SERACH_KEY, language: inChinese('zh-Hans'), ...params },
});
const mapbox: MapService = {
  hostName: 'mapbox',
  write: ({ latitude, longitude }) => `${longitude},${latitude}`,
  findAddress: (position) => mapboxQuestion(position, { limit: 1 }),
  search: (keywords, proximity) => mapboxQuestion(encodeURIComponent(keywords), { proximity, limit: 10 }),
  readAddress: (answer) => nameFeature(toRecords(answer['features'])[0]),
  readPlaces: (answer) =>
    toRecords(answer['features']).map((feature) => {
      const name = nameFeature(feature) ?? '';
      return { center: toList(feature['center']).map(Number), name, fullAddress: name };
    }),
};

const google: MapService = {
  hostName: 'googleMap',
  write: ({ latitude, longitude }) => `${latitude},${longitude}`,
  findAddress: (latlng) => ({
    path: '/geocode/json',
    params: { key: GOOGLE_MAP.SERACH_KEY, latlng, language: getLanguageCode4API() },
  }),
  search: (query, location) => ({
    path: '/place/textsearch/json',
    params: { key: GOOGLE_MAP.SERACH_KEY, query, location, language: getLanguageCode4API() },
  }),
  readAddress: (answer) => toRecords(answer['results'])[0]?.['formatted_address'],
  readPlaces: (answer) =>
    toRecords(answer['results']).map(({ name, formatted_address, geometry }) => {
      const at = toRecord(toRecord(geometry)['location']);
      const center = [at['lng'], at['lat']].map(Number);
      return {
        center: center.every(Number.isFinite) ? center : [],
        name: findName(name) ?? '',
        fullAddress: findName(formatted_address) ?? '',
      };
    }),
};

const services: Record<string, MapService> = {
  [AMAP.TYPE]: amap,
  [MAPBOX.TYPE]: mapbox,
  [GOOGLE_MAP.TYPE]: google,
};
/** Returns the map service for this part of the world, or undefined if the build has no key for it. */
function findService(isInChina?: boolean) {
  const { TYPE, SERACH_KEY } = parseMapTypeByIsInChina(isInChina);
  return SERACH_KEY ? services[TYPE] : undefined;
}

/** These services send an empty list instead of an empty text. */
const findName = (value: unknown) => (typeof value === 'string' && value) || undefined;

export interface AddressQuestion extends Position, ReadHooks {
  isInChina?: boolean;
  timeout?: number;
}
/** Finds the address of a measured position. Fails if the service is switched off. */
export async function requestLocationAddress({
  isInChina,
  latitude,
  longitude,
  ...options
}: AddressQuestion): Promise<Result<{ address?: string }>> {
  const service = findService(isInChina);
  if (!service) return success({});
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return failure();
  const { path, params } = service.findAddress(service.write({ latitude, longitude }));
  return get({
    hostName: service.hostName,
    url: path,
    params,
    isToken: false,
    dataTransformer: (answer: unknown) => ({ address: findName(service.readAddress(toRecord(answer))) }),
    ...options,
  });
}

export interface PlaceQuestion extends Partial<Position>, ReadHooks {
  keywords: string;
  isInChina?: boolean;
}
export async function requestLocationSearch({
  keywords,
  isInChina,
  latitude,
  longitude,
  ...hooks
}: PlaceQuestion): Promise<Result<Place[]>> {
  const service = findService(isInChina);
  if (!service) return success([]);
  const near = latitude != null && longitude != null ? service.write({ latitude, longitude }) : undefined;
  const { path, params } = service.search(keywords, near);
  return get({
    hostName: service.hostName,
    url: path,
    params,
    isToken: false,
    dataTransformer: (answer: unknown) => service.readPlaces(toRecord(answer)),
    ...hooks,
  });
}
