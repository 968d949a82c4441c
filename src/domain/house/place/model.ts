import type { ValueBean } from '@/core/values/units';
import type { HouseId } from '../model/records';
import type { WeatherCode } from './weather';

export interface HouseCityInfo {
  cityName: string | null;
  id: HouseId | null;
  longitude: number | null;
  latitude: number | null;
  currency: string | null;
  timezone: string | null;
}

export interface WeatherItem {
  /** Seconds since 1970. */
  datetime: number | null;
  sunrise: number | null;
  sunset: number | null;
  temp: ValueBean;
  tempMax: ValueBean;
  tempMin: ValueBean;
  weather: WeatherCode | null;
}
