import { PeriodType } from '@/config/enums';
import { type DateComponent, parseDateComponent } from '@/core/values/dates';
import { toRecord } from '@/core/values/json';
import type { ChartAnswer } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { getSlots, readRows, toPoint, toTime } from './readRows';

/** Format of the time stamps, which tell the touched day or month. */
const STAMPS: Partial<Record<PeriodType['key'], string>> = { MONTH: 'YYYY-MM-DD', YEAR: 'YYYY-MM' };

interface PlantChart {
  periodType: PeriodType;
  /** Answer of the service for the period. */
  chartData: unknown;
  date: DateComponent;
  /** Start of the day, in seconds since 1970. */
  zeroClock: number;
  /** Fields to draw. */
  keys: readonly string[];
}

/** Converts the answer to one series per field. */
export function buildPlantOriginChartData({
  periodType,
  chartData,
  date,
  zeroClock,
  keys,
}: PlantChart): ChartAnswer {
  const answer = toRecord(chartData);
  const isDay = periodType.key === PeriodType.Day.key;
  const rows = readRows(answer[isDay ? 'stationStatisticPowerList' : 'records']);
  if (rows.length === 0) return {};
  const moments = isDay
    ? rows
        .map((record) => ({
          record,
          timeStamp: toTime(record['dateTime']),
          x: toTime(record['dateTime']) - zeroClock,
        }))
        .filter(({ x }) => x >= 0)
        .sort((a, b) => a.x - b.x)
    : getSlots(periodType, date, rows).map((slot) => ({
        ...slot,
        timeStamp: parseDateComponent(slot.date, STAMPS[periodType.key] ?? 'YYYY'),
      }));
  if (!moments.some(({ record }) => record)) return {};
  const toSeries = (key: string) => {
    const points = moments.map(({ x, record, timeStamp }) => toPoint(x, record?.[key], timeStamp));
    return toChartSeries(isDay ? points.filter(({ value }) => value !== null) : points);
  };
  return Object.fromEntries(keys.map((key) => [key, toSeries(key)]));
}
