import { maybe, record, text } from '../check';
import { refuse, route } from '../route';
import { houses } from '../world/houses';
import { areaName, areas, areasAt, withParents } from './areas';

interface Position {
  latitude: number;
  longitude: number;
}

/** Degrees around a home in which its address is used. */
const NEAR = 0.0012;
/** Map services of mainland China use shifted positions, which differ by some hundred metres. */
const NEAR_SHIFTED = 0.008;

function nameOf(levels: ReturnType<typeof areasAt>, locale: string) {
  const names = levels.map((area) => areaName(area, locale));
  const distinct = names.filter((name, i) => name !== names[i + 1]);
  const isWrittenInOne = locale === 'zh' && levels.at(-1)?.language === 'zh';
  return isWrittenInOne ? distinct.reverse().join('') : distinct.join(', ');
}

/** The cloud only knows the streets of its own homes. Elsewhere the address ends with the town. */
function addressAt({ latitude, longitude }: Position, locale: string, near = NEAR) {
  const home = houses.current.find(
    (house) => Math.hypot(house.latitude - latitude, house.longitude - longitude) < near,
  );
  return home?.address || nameOf(areasAt(latitude, longitude), locale);
}

function search(asked: string, locale: string) {
  const wanted = asked.trim().toLowerCase();
  const homes = houses.current.map(({ name, address, latitude, longitude }) => ({
    name,
    address,
    latitude,
    longitude,
    keywords: [name, address],
  }));
  const towns = areas.map((area) => ({
    name: areaName(area, locale),
    address: nameOf(withParents(area), locale),
    latitude: Number(area.latitude),
    longitude: Number(area.longitude),
    keywords: [areaName(area, locale), ...area.names],
  }));
  return [...homes, ...towns]
    .filter(({ keywords }) => wanted && keywords.join('\n').toLowerCase().includes(wanted))
    .slice(0, 10);
}

const position = (latitude: string | undefined, longitude: string | undefined): Position => {
  const at = { latitude: Number(latitude || Number.NaN), longitude: Number(longitude || Number.NaN) };
  return Number.isFinite(at.latitude + at.longitude) ? at : refuse(400, 'PARAM_ERROR');
};

const amap = { key: text, output: text, offset: text, page: text, extensions: text, language: text };

/** The three map services, each with its own addresses and answers. */
export const places = [
  route(
    'GET',
    '/amap/v3/geocode/regeo',
    { isOpen: true, query: record({ ...amap, location: text }) },
    ({ query, locale }) => {
      const [longitude, latitude] = query.location.split(',');
      return {
        status: '1',
        regeocode: { formatted_address: addressAt(position(latitude, longitude), locale, NEAR_SHIFTED) },
      };
    },
  ),
  route(
    'GET',
    '/amap/v3/place/text',
    { isOpen: true, query: record({ ...amap, keywords: text, location: maybe(text) }) },
    ({ query, locale }) => ({
      status: '1',
      pois: search(query.keywords, locale).map(({ name, address, latitude, longitude }) => ({
        name,
        address,
        location: `${longitude},${latitude}`,
      })),
    }),
  ),
  route(
    'GET',
    '/maps/api/geocode/json',
    { isOpen: true, query: record({ key: text, latlng: text, language: text }) },
    ({ query, locale }) => {
      const [latitude, longitude] = query.latlng.split(',');
      return {
        status: 'OK',
        results: [{ formatted_address: addressAt(position(latitude, longitude), locale) }],
      };
    },
  ),
  route(
    'GET',
    '/maps/api/place/textsearch/json',
    { isOpen: true, query: record({ key: text, query: text, location: maybe(text), language: text }) },
    ({ query, locale }) => ({
      status: 'OK',
      results: search(query.query, locale).map(({ name, address, latitude, longitude }) => ({
        name,
        formatted_address: address,
        geometry: { location: { lat: latitude, lng: longitude } },
      })),
    }),
  ),
  route(
    'GET',
    '/geocoding/v5/mapbox.places/:wanted{.+\\.json}',
    {
      isOpen: true,
      query: record({ access_token: text, language: text, limit: text, proximity: maybe(text) }),
    },
    ({ params, locale }) => {
      const wanted = params.wanted.replace(/\.json$/, '');
      const [, longitude, latitude] = wanted.match(/^(-?[\d.]+),(-?[\d.]+)$/) ?? [];
      const found = longitude
        ? [{ ...position(latitude, longitude), address: addressAt(position(latitude, longitude), locale) }]
        : search(wanted, locale);
      return {
        features: found.map((place) => ({
          center: [place.longitude, place.latitude],
          place_name: place.address,
          'place_name_zh-Hans': locale === 'zh' ? place.address : '',
        })),
      };
    },
  ),
  route('GET', '/ip', { isOpen: true }, () => ({ ip: '127.0.0.1' })),
];
