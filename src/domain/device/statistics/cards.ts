import { i18nt, type TextKey } from '../../../core/i18n';
import { toNumber } from '../../../core/values/json';
import { UnitType } from '../../../core/values/units';
import type { ChartParameter, ChartSeries } from '../../../ui/charts';
import type { transformDeviceChartData } from '../../charts/deviceChartTransforms';

/** A value of a chart, by the service's name for it. */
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
  /** None where it stands alone. */
  title?: TextKey;
  /** The curves of a day. */
  powers: ChartValue[];
  /** The bars of longer periods. */
  energies: ChartValue[];
  /** What the whole period came to. */
  sums: Pick<ChartValue, 'key' | 'title'>[];
}

/** In what the statistics of the devices differ. */
export interface Statistics {
  cards: StatisticsCard[];
  /** The values that a day's curves are made of. */
  dayKeys: string[];
  /** Also a day shows its sums. */
  hasDaySums?: boolean;
  readDay?: typeof transformDeviceChartData;
}

/** In kWh; null when nothing was recorded, which is not the same as 0. */
export function addUp(series?: ChartSeries): number | null {
  const values = (series?.datas ?? []).flatMap(({ value }) => toNumber(value) ?? []);
  return values.length ? values.reduce((sum, value) => sum + value, 0) : null;
}
