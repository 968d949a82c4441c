import type { ChartPoint, ChartSeries } from '../records';

/** Of the measured values; not finite when there is none. */
export function getExtremes(points: readonly ChartPoint[]): { max: number; min: number } {
  let [max, min] = [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY];
  for (const { y, value } of points) {
    if (value == null) continue;
    max = Math.max(max, y);
    min = Math.min(min, y);
  }
  return { max, min };
}

export const toChartSeries = (datas: ChartPoint[]): ChartSeries => ({ datas, ...getExtremes(datas) });

export const hasValues = ({ max }: ChartSeries): boolean => Number.isFinite(max);
