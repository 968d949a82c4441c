import { toNumber } from '@/core/values/json';
import { unitConvert, type ValueBean } from '@/core/values/units';
import type { ChartParameter, ChartPoint, ChartSeries } from '../records';

/** Extremes of the measured values. Infinite if there are none. */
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

/** Formats a measured value. */
export function showValue(
  { unit, isUnsigned }: Pick<ChartParameter, 'unit' | 'isUnsigned'>,
  value: ChartPoint['value'],
): ValueBean {
  const number = isUnsigned ? toNumber(value) : null;
  return unitConvert({ value: number === null ? value : Math.abs(number), type: unit });
}
