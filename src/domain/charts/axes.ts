import type { AppColor } from '../../core/theme';
import { type UnitLadder, unitConvert } from '../../core/values/units';
import type { ChartDataSet, ChartPoint, DisplayChartData, ValueAxis } from '../../ui/charts';

/** One series on its way into a chart. */
export interface Series {
  key: string;
  /** As it is shown. */
  title: string;
  color: keyof AppColor;
  unit: UnitLadder;
  /** The pieces of a line that was interrupted; bars are one piece. */
  lineList: ChartPoint[][];
  /** Not finite when the series holds no value. */
  max: number;
  min: number;
}

export interface AxisOptions {
  /** 1.05 leaves a little room above the highest value. */
  headroom?: number;
  /** Chooses the unit of an axis by its largest value. */
  toUnit?(value: number, unit: UnitLadder): { scale: number | null; unit: string };
}

const INTERVALS = 5;
const byLadder = (value: number, unit: UnitLadder) => unitConvert({ value, type: unit });

/** How finely a step is rounded up, by its size. */
function roundUp(step: number): { whole: number; divisor: number; digits: number } {
  const digits = step <= 1 ? 2 : step <= 10 ? 1 : 0;
  const divisor = 10 ** digits;
  return { whole: Math.ceil(step * divisor), divisor, digits };
}

/**
 * Labels from top to bottom in equal round steps, 0 always among them. Of all ways to part the intervals
 * between the values above and below zero the one with the smallest step wins, so that the chart is filled.
 */
export function getYIntervalList(max: number, min: number, intervals = INTERVALS) {
  const hasBoth = max > 0 && min < 0;
  const [most, least] = hasBoth ? [intervals - 1, 1] : [intervals, 0];
  let best = { above: intervals, step: Number.POSITIVE_INFINITY };
  for (let above = most; above >= least; above--) {
    const upper = above ? Math.abs(max / above) : 0;
    const lower = above < intervals ? Math.abs(min / (intervals - above)) : 0;
    const step = Math.max(upper, lower);
    if (step > 0 && step < best.step) best = { above, step };
  }
  const { whole, divisor, digits } = roundUp(Number.isFinite(best.step) ? best.step : 1);
  // Whole numbers are divided last, so that no label drifts; adding 0 turns -0 into 0.
  const list = Array.from(
    { length: intervals + 1 },
    (_, index) => ((best.above - index) * whole) / divisor + 0,
  );
  return { list, digits };
}

const getExtremes = (series: readonly Series[]) => ({
  max: Math.max(...series.map(({ max }) => max).filter(Number.isFinite)),
  min: Math.min(...series.map(({ min }) => min).filter(Number.isFinite)),
});

/** The range of series with one unit, 0 included, and the step of the unit's ladder that suits it. */
export function getPoleValueOfChartList(
  series: readonly Series[],
  unit: UnitLadder,
  { headroom = 1, toUnit = byLadder }: AxisOptions = {},
) {
  const extremes = getExtremes(series);
  if (!Number.isFinite(extremes.max) || !Number.isFinite(extremes.min)) {
    return { ...extremes, poleValueScale: 1, poleValueUnit: '' };
  }
  const max = Math.max(0, extremes.max * headroom);
  const min = Math.min(0, extremes.min * headroom);
  const shown = toUnit(Math.max(max, -min), unit);
  const scale = shown.scale || 1;
  return { max: max / scale, min: min / scale, poleValueScale: scale, poleValueUnit: shown.unit };
}

/** What the chart view draws of some series, in the unit of their axis. */
export const getDisplayLineOfChartList = (
  series: readonly Series[],
  divisor: number,
  appColor: AppColor,
  axisDependency: ChartDataSet['axisDependency'] = 'left',
): ChartDataSet[] =>
  series.flatMap(({ key, title, color, unit, lineList }) =>
    lineList.map((points) => ({
      key,
      title,
      name: key,
      unit,
      axisDependency,
      color: appColor[color] as string,
      datas: divisor && divisor !== 1 ? points.map((point) => ({ ...point, y: point.y / divisor })) : points,
    })),
  );

/** Series of one unit, in the order in which the units are first met. */
function groupByUnit(series: readonly Series[]): Series[][] {
  const groups = new Map<string | undefined, Series[]>();
  for (const each of series) {
    const group = groups.get(each.unit.key);
    if (group) group.push(each);
    else groups.set(each.unit.key, [each]);
  }
  return [...groups.values()];
}

const getLargest = (series: readonly Series[]) => {
  const { max, min } = getExtremes(series);
  return Math.max(Math.abs(max), Math.abs(min)) || 1;
};

/** The range that groups of different units share once each is divided by its own largest value. */
export function getPoleValueOfAllChartList(groups: readonly Series[][]) {
  const ranges = groups.map((group) => {
    const { max, min } = getExtremes(group);
    return { max: max / getLargest(group), min: min / getLargest(group) };
  });
  return {
    totalMax: 1.05 * Math.max(0, ...ranges.map(({ max }) => max)),
    totalMin: 1.05 * Math.min(0, ...ranges.map(({ min }) => min)),
  };
}

function createAxis(max: number, min: number, unit = '', drawLabels = true): ValueAxis {
  const { list, digits } = getYIntervalList(max, min);
  return { unit, intervalList: list, max: list[0]!, min: list.at(-1)!, digits, drawLabels };
}

/** The axis of a chart that has nothing to measure. */
const EMPTY_AXIS: ValueAxis = { ...createAxis(0, 0), digits: 0 };

/**
 * Two units stand left and right. Series of three or more share one axis without numbers, on which each
 * unit's largest value reaches equally far.
 */
export function getChartAxes(
  series: readonly Series[],
  appColor: AppColor,
  options?: AxisOptions,
): { datas: ChartDataSet[] } & Pick<DisplayChartData, 'leftAxisConfig' | 'rightAxisConfig'> {
  const groups = groupByUnit(series.filter(({ max, min }) => Number.isFinite(max) && Number.isFinite(min)));
  if (groups.length > 2) {
    const { totalMax, totalMin } = getPoleValueOfAllChartList(groups);
    return {
      datas: groups.flatMap((group) => getDisplayLineOfChartList(group, getLargest(group), appColor)),
      leftAxisConfig: createAxis(totalMax, totalMin, '', false),
      rightAxisConfig: null,
    };
  }
  const [left, right] = groups.map((group, index) => {
    const { max, min, poleValueScale, poleValueUnit } = getPoleValueOfChartList(
      group,
      group[0]!.unit,
      options,
    );
    return {
      axis: createAxis(max, min, poleValueUnit),
      datas: getDisplayLineOfChartList(group, poleValueScale, appColor, index ? 'right' : 'left'),
    };
  });
  return {
    datas: [...(left?.datas ?? []), ...(right?.datas ?? [])],
    leftAxisConfig: left?.axis ?? EMPTY_AXIS,
    rightAxisConfig: right?.axis ?? null,
  };
}
