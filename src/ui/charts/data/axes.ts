import type { AppColor } from '@/core/theme';
import { type UnitLadder, unitConvert } from '@/core/values/units';
import type { ChartDataSet, ChartParameter, ChartSeries, DisplayChartData, ValueAxis } from '../records';
import { getRoundScales, getYIntervalList, type Range, type Scale } from './scales';
import { hasValues } from './series';

/** A series with its name, unit and colour. */
export type NamedSeries = ChartParameter & ChartSeries;

export interface AxisOptions {
  /** Uses steps of 1, 2, 2.5 or 5 and one grid for both axes. Otherwise the steps fill the chart. */
  isRound?: boolean;
  /** Factor for the highest value: 1.05 leaves some space above it. */
  headroom?: number;
  /** Chooses the unit of an axis for its largest value. */
  toUnit?(value: number, unit: UnitLadder): { scale: number | null; unit: string };
}

const byLadder = (value: number, unit: UnitLadder) => unitConvert({ value, type: unit });

const getRange = (series: readonly ChartSeries[]): Range => ({
  max: Math.max(...series.map(({ max }) => max)),
  min: Math.min(...series.map(({ min }) => min)),
});
const getLargest = (series: readonly ChartSeries[]) => {
  const { max, min } = getRange(series);
  return Math.max(Math.abs(max), Math.abs(min)) || 1;
};

/** Returns the range of series with the same unit, including 0, and the best step of the unit ladder. */
export function getPoleValueOfChartList(
  series: readonly ChartSeries[],
  unit: UnitLadder,
  { headroom = 1, toUnit = byLadder }: AxisOptions = {},
) {
  const range = getRange(series);
  const max = Math.max(0, range.max * headroom);
  const min = Math.min(0, range.min * headroom);
  const shown = toUnit(Math.max(max, -min), unit);
  const scale = shown.scale || 1;
  return { max: max / scale, min: min / scale, poleValueScale: scale, poleValueUnit: shown.unit };
}

/** Returns the common range of groups with different units, after dividing each group by its largest value. */
export function getPoleValueOfAllChartList(groups: readonly ChartSeries[][]) {
  const ranges = groups.map((group) => {
    const { max, min } = getRange(group);
    return { max: max / getLargest(group), min: min / getLargest(group) };
  });
  return {
    totalMax: 1.05 * Math.max(0, ...ranges.map(({ max }) => max)),
    totalMin: 1.05 * Math.min(0, ...ranges.map(({ min }) => min)),
  };
}

/** Converts series to data sets in the unit of their axis. */
export const getDisplayLineOfChartList = (
  series: readonly NamedSeries[],
  divisor: number,
  appColor: AppColor,
  axisDependency: ChartDataSet['axisDependency'] = 'left',
): ChartDataSet[] =>
  series.map(({ key, title, color, unit, isUnsigned, datas }) => ({
    key,
    title,
    unit,
    isUnsigned,
    axisDependency,
    color: appColor[color],
    datas: divisor && divisor !== 1 ? datas.map((point) => ({ ...point, y: point.y / divisor })) : datas,
  }));

/** Groups series by unit, in their original order. */
function groupByUnit(series: readonly NamedSeries[]): NamedSeries[][] {
  const groups = new Map<string | undefined, NamedSeries[]>();
  for (const each of series) {
    const group = groups.get(each.unit.key);
    if (group) group.push(each);
    else groups.set(each.unit.key, [each]);
  }
  return [...groups.values()];
}

const toAxis = ({ list, digits }: Scale, unit = '', drawLabels = true): ValueAxis => ({
  unit,
  intervalList: list,
  max: list[0]!,
  min: list.at(-1)!,
  digits,
  drawLabels,
});

/** Axis of a chart without values. */
const EMPTY_AXIS = toAxis({ ...getYIntervalList(0, 0), digits: 0 });

/**
 * Two units get an axis each, left and right. Three or more share one axis without numbers, on which the
 * largest values of all units are equally high.
 */
export function getChartAxes(
  series: readonly NamedSeries[],
  appColor: AppColor,
  options: AxisOptions = {},
): { datas: ChartDataSet[] } & Pick<DisplayChartData, 'leftAxisConfig' | 'rightAxisConfig'> {
  const groups = groupByUnit(series.filter(hasValues));
  if (groups.length > 2) {
    const { totalMax, totalMin } = getPoleValueOfAllChartList(groups);
    return {
      datas: groups.flatMap((group) => getDisplayLineOfChartList(group, getLargest(group), appColor)),
      leftAxisConfig: toAxis(getYIntervalList(totalMax, totalMin), '', false),
      rightAxisConfig: null,
    };
  }
  const poles = groups.map((group) => getPoleValueOfChartList(group, group[0]!.unit, options));
  const scales = options.isRound
    ? getRoundScales(poles)
    : poles.map(({ max, min }) => getYIntervalList(max, min));
  const [left = EMPTY_AXIS, right = null] = scales.map((scale, index) =>
    toAxis(scale, poles[index]!.poleValueUnit),
  );
  const datas = groups.flatMap((group, index) =>
    getDisplayLineOfChartList(group, poles[index]!.poleValueScale, appColor, index ? 'right' : 'left'),
  );
  return { datas, leftAxisConfig: left, rightAxisConfig: right };
}
