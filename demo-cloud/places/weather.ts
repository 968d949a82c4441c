import { number, record } from '../check';
import { now } from '../clock';
import { route } from '../route';
import { skyAround } from '../world/sky';

export const weather = [
  route(
    'GET',
    '/weather-s/weather/now/lonlat',
    { query: record({ latitude: number, longitude: number }) },
    ({ query }) => {
      const time = Math.floor(now() / 1000);
      const sky = skyAround(query, time);
      return {
        datetime: time,
        sunrise: Math.round(sky.rise),
        sunset: Math.round(sky.set),
        temp: Math.round(sky.temperatureAt(time)),
        tempMax: Math.round(sky.warmest),
        tempMin: Math.round(sky.coldest),
        weatherPic: sky.pictureAt(time),
      };
    },
  ),
];
