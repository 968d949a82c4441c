import { DateTime } from 'luxon';
import { id, maybe, number, record, text } from '../check';
import { now } from '../clock';
import { refuse, route } from '../route';
import { type Place, skyAround } from '../world/sky';
import { findArea } from './areas';

const DAY = 86400;

function weatherAt(place: Place, time: number) {
  const sky = skyAround(place, time);
  return {
    datetime: time,
    sunrise: Math.round(sky.rise),
    sunset: Math.round(sky.set),
    temp: Math.round(sky.temperatureAt(time)),
    tempMax: Math.round(sky.warmest),
    tempMin: Math.round(sky.coldest),
    weatherPic: sky.pictureAt(time),
  };
}

const region = { regionNationId: id, regionLevel1: maybe(id), regionLevel2: maybe(id) };
const takesRegion = record(region);

function placeOf({ regionNationId, regionLevel1, regionLevel2 }: ReturnType<typeof takesRegion>): Place {
  const area =
    findArea(regionLevel2 ?? regionLevel1 ?? regionNationId) ?? refuse(400, 'resource_not_exist_or_deleted');
  return { latitude: Number(area.latitude), longitude: Number(area.longitude) };
}

const month = { ...region, year: number, month: number, timezone: text };

/** Weather of the past, up to now. */
const past = (place: Place, start: DateTime, unit: 'hour' | 'day', count: number) => ({
  weatherList: Array.from({ length: count }, (_, i) => start.plus({ [unit]: i }).toSeconds())
    .filter((time) => time * 1000 <= now())
    .map((time) => weatherAt(place, time)),
});

export const weather = [
  ...['now', 'realtime'].map((time) =>
    route(
      'GET',
      `/weather-s/weather/${time}/lonlat`,
      { query: record({ latitude: number, longitude: number }) },
      ({ query }) => weatherAt(query, Math.floor(now() / 1000)),
    ),
  ),
  route(
    'GET',
    '/weather-s/weather/record/day',
    { query: record({ ...month, day: number }) },
    ({ query: { year, month, day, timezone: zone, ...where } }) =>
      past(placeOf(where), DateTime.fromObject({ year, month, day }, { zone }), 'hour', 24),
  ),
  route(
    'GET',
    '/weather-s/weather/record/month',
    { query: record(month) },
    ({ query: { year, month, timezone: zone, ...where } }) => {
      const start = DateTime.fromObject({ year, month, hour: 12 }, { zone });
      return past(placeOf(where), start, 'day', start.daysInMonth ?? 0);
    },
  ),
  route(
    'GET',
    '/region-s/weather/searchForecast',
    { query: record({ ...region, lan: text }) },
    ({ query }) => {
      const today = Math.floor(now() / 1000);
      const place = placeOf(query);
      return { weatherList: Array.from({ length: 7 }, (_, day) => weatherAt(place, today + day * DAY)) };
    },
  ),
];
