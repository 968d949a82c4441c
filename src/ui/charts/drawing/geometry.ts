import { area, curveLinear, curveMonotoneX, line } from 'd3-shape';
import { get24HourMode } from '@/core/settings';
import { parseDateComponent, parseDateTime } from '@/core/values/dates';
import { isMeasured } from '../data/points';
import type { ChartDataSet, ChartPoint, DisplayChartData, ValueAxis, XAxis } from '../records';

export type ChartKind = 'line' | 'bar';
/** A span of the time axis. */
export interface Span {
  from: number;
  to: number;
}
export interface Size {
  width: number;
  height: number;
}

const DAY = 86_400;

/** Returns the time span of the whole chart. Bars need half a step more on both sides. */
export function getSpan(kind: ChartKind, { min, max }: XAxis, dataSets: ChartDataSet[]): Span {
  if (kind === 'line') return { from: min ?? 0, to: max ?? DAY };
  const places = dataSets.flatMap(({ datas }) => datas.map(({ x }) => x));
  // Without points the positions are unknown. This span contains no whole number, so there are no labels.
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

/** Keeps the visible part within the chart, and large enough to read. */
export function limitSpan({ from, to }: Span, whole: Span, smallest: number): Span {
  const length = Math.min(Math.max(to - from, smallest), whole.to - whole.from);
  const middle = (from + to) / 2;
  const start = Math.min(Math.max(middle - length / 2, whole.from), whole.to - length);
  return { from: start, to: start + length };
}

// ---- Lines and bars ----

/**
 * Pixels between two points. Below this, a curve looks the same as straight lines but takes three times as long
 * to draw.
 */
const CURVE_FROM = 4;

const toCurve = ({ datas }: ChartDataSet, { width }: Size) =>
  datas.length && width / datas.length > CURVE_FROM ? curveMonotoneX : curveLinear;

const LONGEST_PAUSE = 900;

/** Cuts a line at longer pauses, where the values are unknown. */
export function cutAtPauses(points: readonly ChartPoint[]): ChartPoint[][] {
  const pieces: ChartPoint[][] = [];
  let last: ChartPoint | undefined;
  for (const point of points) {
    if (last && point.x - last.x <= LONGEST_PAUSE) pieces.at(-1)!.push(point);
    else pieces.push([point]);
    last = point;
  }
  return pieces;
}

const drawPieces = (points: readonly ChartPoint[], draw: (piece: ChartPoint[]) => string | null) =>
  cutAtPauses(points).map(draw).join('');

/** Returns the line of a series. Pauses and points without a value interrupt it. */
export const getLinePath = (dataSet: ChartDataSet, axis: ValueAxis, span: Span, size: Size): string =>
  drawPieces(
    dataSet.datas,
    line<ChartPoint>(
      ({ x }) => toPixel(span, size.width, x),
      ({ y }) => toHeight(axis, size.height, y),
    )
      .defined(isMeasured)
      .curve(toCurve(dataSet, size))
      .digits(1),
  );

/** Returns the area between the line and 0. */
export const getAreaPath = (dataSet: ChartDataSet, axis: ValueAxis, span: Span, size: Size): string =>
  drawPieces(
    dataSet.datas,
    area<ChartPoint>(
      ({ x }) => toPixel(span, size.width, x),
      toHeight(axis, size.height, 0),
      ({ y }) => toHeight(axis, size.height, y),
    )
      .defined(isMeasured)
      .curve(toCurve(dataSet, size))
      .digits(1),
  );

const WIDEST_BAR = 22;

/** Divides the width of a place among the series: returns the left edge and the width of each bar. */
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

/** Returns one path per colour, since single bars can have their own. */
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

/** Width of a digit in multiples of its height. */
const DIGIT = 0.65;
export const getTextWidth = (text: string, fontSize: number): number => text.length * fontSize * DIGIT;

/** Position of the plot in the chart, in pixels. */
export interface Frame extends Size {
  left: number;
  top: number;
  /** Distance from the plot to the right edge. */
  right: number;
}

/** Moves the centre of a text so far that the edges of the chart do not cut it. */
export const keepInside = (at: number, text: string, fontSize: number, { left, right, width }: Frame) => {
  const half = getTextWidth(text, fontSize) / 2;
  return Math.min(Math.max(at, half - left), width + right - half);
};
/** Height of the slider's thumb that overlaps the labels. */
export const getThumbRoom = (isTimeSlider?: boolean): number => (isTimeSlider ? 8 : 0);

/** Writes a label with as many decimals as the axis needs. 0 has none. */
export function writeLabel({ intervalList, digits }: ValueAxis, value: number): string {
  const needed = Math.max(...intervalList.map((each) => String(each).split('.')[1]?.length ?? 0));
  return value === 0 ? '0' : value.toFixed(Math.min(digits, needed));
}

export interface Tick {
  x: number;
  text: string;
}
/** A tick with the centre of its text, in pixels from the left edge of the plot. */
export interface PlacedTick extends Tick {
  at: number;
}

/** Returns the local time in seconds. After a clock change it differs from the seconds since midnight. */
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
    if (x === end && readClock(axis, x) % DAY === 0)
      ticks.push({ x, text: get24HourMode() ? '24:00' : getClockText(axis, x) });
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

/** Returns the label below a place. */
export const getPlaceText = (kind: ChartKind, axis: XAxis, x: number): string =>
  kind === 'line' ? getClockText(axis, x) : (axis.intervalList?.[x - (axis.min ?? 0)] ?? String(x));

export const getMarkText = (kind: ChartKind, axis: XAxis, x: number): string =>
  axis.markList?.[x - (axis.min ?? 0)] ?? getPlaceText(kind, axis, x);

/** Returns the labels of the visible part, as many as fit if each needs `labelWidth`. */
export const getTicks = (
  kind: ChartKind,
  axis: XAxis,
  span: Span,
  width: number,
  labelWidth: number,
): Tick[] => (kind === 'line' ? getClockTicks : getSlotTicks)(axis, span, Math.max(1, width / labelWidth));

/** Smallest distance between two labels. */
const LABEL_GAP = 4;

/** Places labels under the middle of their bar, or where its time begins. */
export function placeTicks(
  kind: ChartKind,
  axis: XAxis,
  ticks: Tick[],
  span: Span,
  frame: Frame,
  fontSize: number,
): PlacedTick[] {
  const shift = kind === 'bar' && axis.centerLabelEnabled === false ? -0.5 : 0;
  const placed = ticks.map(({ x, text }) => ({
    x,
    text,
    at: keepInside(toPixel(span, frame.width, x + shift), text, fontSize, frame),
  }));
  // The last label may have moved towards its neighbour, and clocks that go back repeat an hour. Keep the later
  // label, because it is the more useful one.
  const isTouching = (tick: PlacedTick, next: PlacedTick) =>
    next.at - tick.at < getTextWidth(tick.text + next.text, fontSize) / 2 + LABEL_GAP;
  const kept: PlacedTick[] = [];
  for (const tick of placed.reverse()) {
    const next = kept.at(-1);
    if (!next || !isTouching(tick, next)) kept.push(tick);
  }
  return kept.reverse();
}
