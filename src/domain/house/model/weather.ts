import { AppConfig } from '../../../config/AppConfig';
import { i18nt, type TextKey } from '../../../core/i18n';

export type WeatherCode = 'cloudy' | 'sunny' | 'foggy' | 'snow' | 'drizzle' | 'rainstorm' | 'thunder';

/** By the name of the service's picture. */
const weathers = new Map<unknown, { code: WeatherCode; name: TextKey }>([
  ['cloudy', { code: 'cloudy', name: 'weather_desc_1' }],
  ['sunny', { code: 'sunny', name: 'weather_desc_2' }],
  ['foggy', { code: 'foggy', name: 'weather_desc_3' }],
  ['snow-s', { code: 'snow', name: 'weather_desc_4' }],
  ['rainy-s', { code: 'drizzle', name: 'weather_desc_5' }],
  ['rainy-l', { code: 'rainstorm', name: 'weather_desc_6' }],
  ['thunder', { code: 'thunder', name: 'weather_desc_7' }],
]);

export const parseWaetherCodeByWatherPic = (weatherPic: unknown): WeatherCode | null =>
  weathers.get(weatherPic)?.code ?? null;

export function parseWeatherNameByCode(weatherPic: unknown): string {
  const weather = weathers.get(weatherPic);
  return weather ? i18nt(weather.name) : AppConfig.NO_DATA_SHOW;
}
