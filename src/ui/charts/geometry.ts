import { area, curveLinear, curveMonotoneX, line } from 'd3-shape';
import { get24HourMode } from '../../core/settings';
import { parseDateComponent, parseDateTime } from '../../core/values/dates';
import type { ChartDataSet, ChartPoint, DisplayChartData, ValueAxis, XAxis } from './records';

export type ChartKind = 'line' | 'bar';
/** A stretch of the time axis. */
export interface Span {
  from: number;
  to: number;
}
export interface Size {
  width: number;
  height: number;
}

const DAY = 86_400;

/** What the whole chart covers. Bars need room on both sides of their place. */
export function getSpan(kind: ChartKind, { min, max }: XAxis, dataSets: ChartDataSet[]): Span {
  if (kind === 'line') return { from: min ?? 0, to: max ?? DAY };
  const places = dataSets.flatMap(({ datas }) => datas.map(({ x }) => x));
  // Without any point no place is known: none lies in here, so none is labelled.
  if ((min == null || max == null) && !places.length) return { from: 0.25, to: 0.75 };
  return { from: (min ?? Math.min(...places)) - 0.5, to: (max ?? Math.max(...places)) + 0.5 };
}

export const toPixel = ({ from, to }: Span, width: number, x: number): number =>
  ((x - from) / (to - from)) * width;

export const toHeight = ({ min, max }: ValueAxis, height: number, y: number): number =>
  ((max - y) / (max - min || 1)) * height;

export const axisOf = (
  { leftAxisConfig, rightAxisConfig }: Pick<DisplayChartData, 'leftAxisConfig' | 'rightAxisConfig'>,
  { axisDependency }: ChartDataSet,
): ValueAxis | null | undefined => (axisDependency === 'right' ? rightAxisConfig : leftAxisConfig);

/** The part of a chart that is seen after moving and zooming, inside the whole and never too small to read. */
export function limitSpan({ from, to }: Span, whole: Span, smallest: number): Span {
  const length = Math.min(Math.max(to - from, smallest), whole.to - whole.from);
  const middle = (from + to) / 2;
  const start = Math.min(Math.max(middle - length / 2, whole.from), whole.to - length);
  return { from: start, to: start + length };
}

// ---- Lines and bars ----

const isMeasured = ({ value }: ChartPoint) => value != null && value !== '';
/** Below so many pixels between two points a curve looks the same as straight lines and costs three times as much. */
const CURVE_FROM = 4;

const toCurve = ({ datas }: ChartDataSet, { width }: Size) =>
  datas.length && width / datas.length > CURVE_FROM ? curveMonotoneX : curveLinear;

/** The line of a series; a point without a value parts it. */
export const getLinePath = (dataSet: ChartDataSet, axis: ValueAxis, span: Span, size: Size): string =>
  line<ChartPoint>(
    ({ x }) => toPixel(span, size.width, x),
    ({ y }) => toHeight(axis, size.height, y),
  )
    .defined(isMeasured)
    .curve(toCurve(dataSet, size))
    .digits(1)(dataSet.datas) ?? '';

/** What lies between the line and 0. */
export const getAreaPath = (dataSet: ChartDataSet, axis: ValueAxis, span: Span, size: Size): string =>
  area<ChartPoint>(
    ({ x }) => toPixel(span, size.width, x),
    toHeight(axis, size.height, 0),
    ({ y }) => toHeight(axis, size.height, y),
  )
    .defined(isMeasured)
    .curve(toCurve(dataSet, size))
    .digits(1)(dataSet.datas) ?? '';

const WIDEST_BAR = 22;

/** How the bars of one place share it: the left edge of each series' bar from the middle, and their width. */
function shareSlot(slot: number, count: number) {
  const group = Math.min(slot * 0.76, count * WIDEST_BAR);
  const gap = group / count > 4 ? 1 : 0;
  return { left: (index: number) => -group / 2 + (index * group) / count, width: group / count - gap };
}

function drawBar(left: number, width: number, top: number, zero: number): string {
  const height = zero - top;
  const radius = Math.min(width / 2, 3, Math.abs(height));
  const edge = top + Math.sign(height) * radius;
  const text = (value: number) => value.toFixed(1);
  const [l, r, z, e, t] = [left, left + width, zero, edge, top].map(text);
  return `M${l},${z}V${e}Q${l},${t} ${text(left + radius)},${t}H${text(left + width - radius)}Q${r},${t} ${r},${e}V${z}Z`;
}

/** One path for each colour, since a bar may have its own. */
export function getBarPaths(
  dataSet: ChartDataSet,
  index: number,
  count: number,
  axis: ValueAxis,
  span: Span,
  { width, height }: Size,
): [color: string, path: string][] {
  const bars = shareSlot(width / (span.to - span.from), count);
  const zero = toHeight(axis, height, 0);
  const paths = new Map<string, string>();
  for (const { x, y, color = dataSet.color } of dataSet.datas) {
    if (!y || x < span.from - 1 || x > span.to + 1) continue;
    const left = toPixel(span, width, x) + bars.left(index);
    const path = drawBar(left, bars.width, toHeight(axis, height, y), zero);
    paths.set(color, (paths.get(color) ?? '') + path);
  }
  return [...paths];
}

// ---- Labels ----

export interface Tick {
  x: number;
  text: string;
}

/** Seconds that the house's clocks show, which are not those since midnight after they have changed. */
function readClock({ zeroClock, timezone }: XAxis, x: number): number {
  const clock = zeroClock == null ? null : parseDateTime((zeroClock + x) * 1000, timezone);
  return clock ? clock.hour * 3600 + clock.minute * 60 : x;
}

function getClockText(axis: XAxis, x: number): string {
  const clock = readClock(axis, x);
  const text = parseDateComponent(
    { hour: Math.floor(clock / 3600), minute: Math.floor((clock % 3600) / 60) },
    'HH:mm',
  );
  return get24HourMode() ? text : text.replace(/^0|:00/g, '');
}

const MINUTE = 60;
const CLOCK_STEPS = [15, 30, 60, 120, 180, 360, 720].map((minutes) => minutes * MINUTE);

function getClockTicks(axis: XAxis, { from, to }: Span, room: number): Tick[] {
  const step = CLOCK_STEPS.find((seconds) => (to - from) / seconds <= room) ?? DAY;
  const end = axis.max ?? DAY;
  const ticks: Tick[] = [];
  const quarter = 15 * MINUTE;
  for (let x = Math.ceil(from / quarter) * quarter; x <= to; x += quarter) {
    if (x === end) ticks.push({ x, text: get24HourMode() ? '24:00' : getClockText(axis, x) });
    else if (readClock(axis, x) % step === 0) ticks.push({ x, text: getClockText(axis, x) });
  }
  return ticks;
}

const SLOT_STEPS = [1, 2, 5, 10, 20, 50];

function getSlotTicks(axis: XAxis, { from, to }: Span, room: number): Tick[] {
  const { intervalList, labelCount = room } = axis;
  const ticks: (Tick & { place: number })[] = [];
  for (let x = Math.ceil(from); x <= to; x++) {
    const text = getPlaceText('bar', axis, x);
    const isRepeated = intervalList && x > Math.ceil(from) && text === getPlaceText('bar', axis, x - 1);
    if (!isRepeated) ticks.push({ x, text, place: intervalList ? ticks.length : x });
  }
  const step = SLOT_STEPS.find((size) => ticks.length / size <= Math.min(room, labelCount + 1)) ?? 100;
  return ticks.filter(({ place }) => place % step === 0);
}

/** What stands below a point. */
export const getPlaceText = (kind: ChartKind, axis: XAxis, x: number): string =>
  kind === 'line' ? getClockText(axis, x) : (axis.intervalList?.[x - (axis.min ?? 0)] ?? String(x));

/** The labels of the part that is seen, as many as stand apart when each needs `labelWidth`. */
export const getTicks = (
  kind: ChartKind,
  axis: XAxis,
  span: Span,
  width: number,
  labelWidth: number,
): Tick[] => (kind === 'line' ? getClockTicks : getSlotTicks)(axis, span, Math.max(1, width / labelWidth));

// ---- Touch ----

/** The place of the first point at or after `x`. */
function findFrom(points: ChartPoint[], x: number): number {
  let [low, high] = [0, points.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (points[middle]!.x < x) low = middle + 1;
    else high = middle;
  }
  return low;
}

export function getPointAt({ datas }: ChartDataSet, x: number): ChartPoint | undefined {
  const point = datas[findFrom(datas, x)];
  return point?.x === x ? point : undefined;
}

/** The point whose time is nearest, of whichever series. */
export function findNearest(dataSets: ChartDataSet[], x: number): ChartPoint | undefined {
  let nearest: ChartPoint | undefined;
  for (const { datas } of dataSets) {
    const after = findFrom(datas, x);
    for (const point of [datas[after - 1], datas[after]]) {
      if (point && (!nearest || Math.abs(point.x - x) < Math.abs(nearest.x - x))) nearest = point;
    }
  }
  return nearest;
}

/** The next point in time, or with -1 the one before. */
export function findNeighbour(
  dataSets: ChartDataSet[],
  x: number,
  direction: 1 | -1,
): ChartPoint | undefined {
  let neighbour: ChartPoint | undefined;
  for (const { datas } of dataSets) {
    const at = findFrom(datas, x);
    const point = direction < 0 ? datas[at - 1] : datas[datas[at]?.x === x ? at + 1 : at];
    if (point && (!neighbour || (point.x - neighbour.x) * direction < 0)) neighbour = point;
  }
  return neighbour;
}

/** The newest point with a value. */
export function findNewest(dataSets: ChartDataSet[]): ChartPoint | undefined {
  let newest: ChartPoint | undefined;
  for (const { datas } of dataSets) {
    const point = datas.findLast(isMeasured);
    if (point && (!newest || point.x > newest.x)) newest = point;
  }
  return newest;
}
