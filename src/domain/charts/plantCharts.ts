import type { PeriodType } from '@/config/enums';
import { type DateComponent, parseDateComponent } from '@/core/values/dates';
import { toRecord } from '@/core/values/json';
import type { ChartAnswer } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { getSlots, readRows, toPoint } from './readRows';

/** Format of the time stamps, which tell the touched day or month. */
const STAMPS: Partial<Record<PeriodType['key'], string>> = { MONTH: 'YYYY-MM-DD', YEAR: 'YYYY-MM' };

interface PlantChart {
  /** Not for days, whose chart is a line. */
  periodType: PeriodType;
  /** Answer of the service for the period. */
  chartData: unknown;
  date: DateComponent;
  /** Fields to draw. */
  keys: readonly string[];
}

/** Converts the answer to one series of bars per field. */
export function buildPlantOriginChartData({ periodType, chartData, date, keys }: PlantChart): ChartAnswer {
  const bars = getSlots(periodType, date, readRows(toRecord(chartData)['records']));
  if (!bars.some(({ record }) => record)) return {};
  const stamp = STAMPS[periodType.key] ?? 'YYYY';
  const toSeries = (key: string) =>
    toChartSeries(bars.map((bar) => toPoint(bar.x, bar.record?.[key], parseDateComponent(bar.date, stamp))));
  return Object.fromEntries(keys.map((key) => [key, toSeries(key)]));
}
