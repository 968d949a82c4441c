import { toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { temperatureUnitConvert } from '@/core/values/units';
import type { HouseCityInfo, WeatherItem } from './model';
import { parseWaetherCodeByWatherPic } from './weather';

/** Reads seconds since 1970. A mere time of day becomes null. */
const readInstant = (value: unknown): number | null => Number(toText(value) || Number.NaN) || null;
const readTemperature = (celsius: unknown) => temperatureUnitConvert({ value: toNumber(celsius) });

export function readWeather(answer: unknown): WeatherItem {
  const { datetime, sunrise, sunset, temp, tempMax, tempMin, weatherPic } = toRecord(answer);
  return {
    datetime: readInstant(datetime),
    sunrise: readInstant(sunrise),
    sunset: readInstant(sunset),
    temp: readTemperature(temp),
    tempMax: readTemperature(tempMax),
    tempMin: readTemperature(tempMin),
    weather: parseWaetherCodeByWatherPic(weatherPic),
  };
}
export const transformCurrentWeatherData = (answer: unknown): WeatherItem | null =>
  toRecord(answer)['weatherPic'] ? readWeather(answer) : null;

export function transformHouseCityData(answer: unknown): HouseCityInfo {
  const { name, id, longitude, latitude, defaultCurrency, defaultTimezone } = toRecord(answer);
  return {
    cityName: toText(name),
    id: toId(id),
    longitude: toNumber(longitude),
    latitude: toNumber(latitude),
    currency: toText(defaultCurrency) || null,
    timezone: toText(defaultTimezone),
  };
}

/** Finds the name of the country with this code. */
export function transformHouseCityDataByCode(answer: unknown, code: string): { cityName: string | null } {
  const area = toList(answer).find((each) => code && toRecord(each)['code'] === code);
  return { cityName: toText(toRecord(area)['name']) };
}
