import { getNow } from '@/core/clock';
import type { TextKey } from '@/core/i18n';
import { parseCurrentDateTime } from '@/core/values/dates';

export type WeatherCode = 'cloudy' | 'sunny' | 'foggy' | 'snow' | 'drizzle' | 'rainstorm' | 'thunder';

/** Keyed by the service's picture names. */
export const weathers = new Map<unknown, { code: WeatherCode; name: TextKey }>([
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

/** Seconds since 1970. */
export interface SunTimes {
  sunrise: number | null;
  sunset: number | null;
}
const DAY = 86_400;
/** Assumed times if the real ones are unknown. */
const CLOCK = { sunrise: 6, sunset: 20 };

/** Uses the sunrise and sunset of the house, even of an earlier day, or else the local time there. */
export function checkIsNight(sun: SunTimes | null | undefined, timezone?: string): boolean {
  if (!sun?.sunrise || !sun.sunset) {
    const { hour } = parseCurrentDateTime(timezone);
    return hour < CLOCK.sunrise || hour >= CLOCK.sunset;
  }
  const since = (time: number) => (((getNow() / 1000 - time) % DAY) + DAY) % DAY;
  return since(sun.sunset) < since(sun.sunrise);
}
