import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { weathers } from './weather';

export function parseWeatherNameByCode(weatherPic: unknown): string {
  const weather = weathers.get(weatherPic);
  return weather ? i18nt(weather.name) : AppConfig.NO_DATA_SHOW;
}
