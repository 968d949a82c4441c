import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type NativeSyntheticEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { listed } from '@/core/values/texts';
import { showDecimalPoint } from '@/core/values/units';
import { adjustable } from '@/ui/controls/adjustable';
import { findNearest, findNeighbour, findNewest, getPointAt } from '../data/points';
import { showValue } from '../data/series';
import type { ChartDataSet, ChartPoint, ChartViewProps } from '../records';
import { type ChartKind, type Frame, getMarkText, type PlacedTick, type Span } from './geometry';
import { Mark, type MarkHandle } from './Mark';
import { useChartTouch } from './useChartTouch';

interface HighlightProps extends ChartViewProps {
  kind: ChartKind;
  span: Span;
  ticks: PlacedTick[];
  frame: Frame;
  fontSize: number;
  isZoomed: boolean;
  onMove?(by: number, at: number, shift: number): void;
}

const isSameTime = (one?: ChartPoint, other?: ChartPoint) =>
  one !== undefined && one.x === other?.x && one.timeStamp === other.timeStamp;

/** The point that is marked until the user chooses another one. */
const findFirst = (series: ChartDataSet[], markedFirst?: number, span?: Span) =>
  markedFirst === undefined ? findNewest(series, span) : findNearest(series, markedFirst);

/** Reported while the visible part has no values. */
const NO_POINT: ChartPoint = { x: Number.NaN, y: 0, value: null, timeStamp: '' };

/** Handles touches and reports the touched point. While a finger moves, only the mark re-renders. */
export function Highlight({ ref, ...props }: HighlightProps) {
  const { kind, dataSets, xAxisConfig, periodType, defaultHighlightable, onHighlightChanged } = props;
  const { markedFirst, span, frame, isZoomed, onMove } = props;
  const { left, width } = frame;
  const series = dataSets.datas;
  const marked = useRef<ChartPoint>(undefined);
  /** True once the user has chosen another time. Otherwise the mark follows the newest visible value. */
  const isChosen = useRef(false);
  const drawn = useRef<MarkHandle>(null);

  const mark = (point: ChartPoint | undefined, isTouched = true) => {
    if (!point) return;
    drawn.current?.show(point, isTouched);
    if (point.x === marked.current?.x) return;
    marked.current = point;
    const { x, timeStamp } = point;
    onHighlightChanged?.({ nativeEvent: { highlight: { x, timeStamp, periodType } } });
  };
  const choose = (point: ChartPoint | undefined) => {
    if (point) isChosen.current = point.x !== findFirst(series, markedFirst)?.x;
    mark(point);
  };

  const clearHighlight = useCallback(() => {
    marked.current = undefined;
    drawn.current?.show(undefined);
  }, []);
  useImperativeHandle(ref, () => ({ clearHighlight }), [clearHighlight]);

  const latestMark = useRef(mark);
  latestMark.current = mark;
  // Also while the user zooms: the values above the chart must belong to a time that it shows.
  useEffect(() => {
    const last = isChosen.current ? marked.current : undefined;
    const same = last && findNearest(series, last.x);
    isChosen.current = isSameTime(same, last) && same!.x >= span.from && same!.x <= span.to;
    const next = isChosen.current ? same : findFirst(series, markedFirst, span);
    if (isSameTime(next, marked.current)) return;
    clearHighlight();
    if (defaultHighlightable) latestMark.current(next ?? (series.length ? NO_POINT : undefined), false);
  }, [series, markedFirst, span, defaultHighlightable, clearHighlight]);

  const touch = useChartTouch({
    onPoint: (x) => choose(findNearest(series, span.from + ((x - left) / width) * (span.to - span.from))),
    onDrag: (distance) => {
      if (isZoomed) onMove?.(1, 0, distance / width);
      return isZoomed;
    },
    onPinch: (by, x, distance) => onMove?.(by, (x - left) / width, distance / width),
  });

  /** Time chosen with a screen reader or the keyboard. Otherwise they read the marked value. */
  const [chosen, setChosen] = useState<number>();
  const spoken = (chosen !== undefined && findNearest(series, chosen)) || findFirst(series, markedFirst);
  const describe = (x: number) => {
    const values = series.flatMap((dataSet) => {
      const value = getPointAt(dataSet, x)?.value;
      if (value == null) return [];
      return `${dataSet.title} ${showDecimalPoint(String(showValue(dataSet, value)))}`;
    });
    return listed([getMarkText(kind, xAxisConfig, x), ...values]);
  };
  const speak = () => setChosen(isChosen.current ? marked.current?.x : undefined);
  const step = (direction: 1 | -1) => {
    choose(findNeighbour(series, marked.current?.x ?? span.from, direction));
    speak();
  };
  /** Screen readers and keyboards move the mark like a slider. Without values there is no slider. */
  const slider = spoken && {
    ...adjustable('slider'),
    tabIndex: 0,
    'aria-label': listed([...new Set(series.map(({ title }) => title))]),
    'aria-valuemin': findNeighbour(series, Number.NEGATIVE_INFINITY, 1)?.x,
    'aria-valuemax': findNeighbour(series, Number.POSITIVE_INFINITY, -1)?.x,
    'aria-valuenow': spoken.x,
    'aria-valuetext': describe(spoken.x),
    onFocus: speak,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
      step(nativeEvent.actionName === 'increment' ? 1 : -1),
    onKeyDown: ({ nativeEvent }: NativeSyntheticEvent<{ key: string }>) => {
      if (nativeEvent.key === 'ArrowRight') step(1);
      if (nativeEvent.key === 'ArrowLeft') step(-1);
    },
  };

  return (
    <View {...touch.outer} style={StyleSheet.absoluteFill}>
      <Mark {...props} ref={drawn} />
      <View
        {...(slider as ViewProps)}
        {...touch.inner}
        ref={touch.ref}
        style={[StyleSheet.absoluteFill, touch.inner.style]}
      />
    </View>
  );
}
