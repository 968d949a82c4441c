// The weather along a chart.

import { AppConfig } from '@/config/AppConfig';
import { PeriodType } from '@/config/enums';
import { i18nt, type TextKey } from '@/core/i18n';
import { parseDateComponent, parseDateTime, type ZoneName } from '@/core/values/dates';
import { toNumber } from '@/core/values/json';
import { convertTempByTempUnit, type TempUnit } from '@/core/values/temperature';
import type { ChartSeries, XAxis } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { readRows, toPoint, toTime } from './readRows';

/** Title and chart picture for each code of the service. */
const WEATHER: Record<string, [name: TextKey, picture: string]> = {
  cloudy: ['weather_desc_1', 'Cloudy'],
  sunny: ['weather_desc_2', 'Sunny'],
  foggy: ['weather_desc_3', 'Foggy'],
  'snow-s': ['weather_desc_4', 'Snowy'],
  'rainy-s': ['weather_desc_5', 'Drizzling'],
  'rainy-l': ['weather_desc_6', 'Heavy rain'],
  thunder: ['weather_desc_7', 'Thunder'],
};

interface WeatherQuestion {
  periodType: PeriodType;
  weatherData: unknown;
  /** Start of the day, in seconds since 1970. */
  zeroClock: number;
  tempUnit: TempUnit;
  timezone?: ZoneName;
}

/** Returns the temperatures as a series and the weather icons for the time axis. */
export function buildPlantWeatherData({
  periodType,
  weatherData,
  zeroClock,
  tempUnit,
  timezone,
}: WeatherQuestion): { temp: ChartSeries; weatherPicName: NonNullable<XAxis['datas']> } {
  const place = (time: number) => {
    if (periodType.key === PeriodType.Day.key) return { x: time - zeroClock, timeStamp: time };
    const date = parseDateTime(time * 1000, timezone);
    if (!date) return { x: -1, timeStamp: time };
    if (periodType.key === PeriodType.Month.key) return { x: date.day, timeStamp: parseDateComponent(date) };
    const isYear = periodType.key === PeriodType.Year.key;
    return {
      x: isYear ? date.month : date.year,
      timeStamp: parseDateComponent(date, isYear ? 'YYYY-MM' : 'YYYY'),
    };
  };
  const moments = readRows(weatherData)
    .map((record) => ({ record, ...place(toTime(record['datetime'])) }))
    .filter(({ x }) => x >= 0);
  return {
    temp: toChartSeries(
      moments.flatMap(({ record, x, timeStamp }) => {
        const celsius = toNumber(record['temp']);
        return celsius === null ? [] : toPoint(x, convertTempByTempUnit(celsius, tempUnit), timeStamp);
      }),
    ),
    weatherPicName: moments.map(({ record, x, timeStamp }) => {
      const [name, y] = WEATHER[String(record['weatherPic'])] ?? [null, 'Unknown'];
      return { x, timeStamp, y, value: y, name: name ? i18nt(name) : AppConfig.NO_DATA_SHOW };
    }),
  };
}
