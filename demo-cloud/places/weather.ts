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

export const weather = [
  route(
    'GET',
    '/weather-s/weather/now/lonlat',
    { query: record({ latitude: number, longitude: number }) },
    ({ query }) => weatherAt(query, Math.floor(now() / 1000)),
  ),
  route(
    'GET',
    '/region-s/weather/searchForecast',
    { query: record({ regionNationId: id, regionLevel1: maybe(id), regionLevel2: maybe(id), lan: text }) },
    ({ query: { regionNationId, regionLevel1, regionLevel2 } }) => {
      const area =
        findArea(regionLevel2 ?? regionLevel1 ?? regionNationId) ??
        refuse(400, 'resource_not_exist_or_deleted');
      const place = { latitude: Number(area.latitude), longitude: Number(area.longitude) };
      const today = Math.floor(now() / 1000);
      return { weatherList: Array.from({ length: 7 }, (_, day) => weatherAt(place, today + day * DAY)) };
    },
  ),
];
