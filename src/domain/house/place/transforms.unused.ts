import { toList, toRecord } from '@/core/values/json';
import type { WeatherItem } from './model';
import { readWeather } from './transforms';

/** Reads each day of a forecast. */
export const transformWeatherData = (answer: unknown): WeatherItem[] =>
  toList(toRecord(answer)['weatherList']).map(readWeather);
