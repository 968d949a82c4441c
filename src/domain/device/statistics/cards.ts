import { i18nt, type TextKey } from '@/core/i18n';
import { toNumber } from '@/core/values/json';
import { UnitType } from '@/core/values/units';
import type { transformDeviceChartData } from '@/domain/charts/deviceChartTransforms';
import type { ChartParameter, ChartSeries } from '@/ui/charts';

/** A charted value, by the service's name for it. */
export interface ChartValue extends Omit<ChartParameter, 'title'> {
  title: TextKey;
}
export const power = (key: string, title: TextKey, color: ChartValue['color']): ChartValue => ({
  key,
  title,
  color,
  unit: UnitType.POWER,
});
export const energy = (key: string, title: TextKey, color: ChartValue['color']): ChartValue => ({
  key,
  title,
  color,
  unit: UnitType.ENERGY,
});

export const toChartParameters = (values: readonly ChartValue[]): ChartParameter[] =>
  values.map((value) => ({ ...value, title: i18nt(value.title) }));

/** One chart among the statistics of a device. */
export interface StatisticsCard {
  /** Left out if there is only one chart. */
  title?: TextKey;
  /** The curves of a day. */
  powers: ChartValue[];
  /** The bars of longer periods. */
  energies: ChartValue[];
  /** Totals of the whole period. */
  sums: Pick<ChartValue, 'key' | 'title'>[];
}

/** Differences between the statistics of the devices. */
export interface Statistics {
  cards: StatisticsCard[];
  /** The values to request for a day's curves. */
  dayKeys: string[];
  /** Days show totals as well. */
  hasDaySums?: boolean;
  readDay?: typeof transformDeviceChartData;
}

/** In kWh. Null if nothing was recorded, which is not the same as 0. */
export function addUp(series?: ChartSeries): number | null {
  const values = (series?.datas ?? []).flatMap(({ value }) => toNumber(value) ?? []);
  return values.length ? values.reduce((sum, value) => sum + value, 0) : null;
}
