import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type NativeSyntheticEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { showDecimalPoint, unitConvert } from '../../core/values/units';
import {
  type ChartKind,
  findNearest,
  findNeighbour,
  findNewest,
  getPlaceText,
  getPointAt,
  type Span,
  type Tick,
} from './geometry';
import { type Frame, Mark, type MarkHandle } from './Mark';
import type { ChartPoint, ChartViewProps } from './records';
import { useChartTouch } from './useChartTouch';

interface HighlightProps extends ChartViewProps {
  kind: ChartKind;
  span: Span;
  ticks: Tick[];
  frame: Frame;
  fontSize: number;
  isZoomed: boolean;
  onMove?(by: number, at: number, shift: number): void;
}

/** Takes the touches and reports the touched point. While a finger moves, only its mark is drawn again. */
export function Highlight({ ref, ...props }: HighlightProps) {
  const { kind, dataSets, xAxisConfig, periodType, defaultHighlightable, onHighlightChanged } = props;
  const { span, frame, isZoomed, onMove } = props;
  const { left, width } = frame;
  const series = dataSets.datas;
  const marked = useRef<ChartPoint>(undefined);
  const drawn = useRef<MarkHandle>(null);

  const mark = (point: ChartPoint | undefined) => {
    if (!point || point.x === marked.current?.x) return;
    marked.current = point;
    drawn.current?.show(point);
    const highlight: Record<string, unknown> = {};
    for (const dataSet of series) {
      const found = getPointAt(dataSet, point.x);
      if (found) highlight[dataSet.name] = found.value;
    }
    onHighlightChanged?.({
      nativeEvent: { highlight: { ...highlight, timeStamp: point.timeStamp, periodType } },
    });
  };

  const clearHighlight = useCallback(() => {
    marked.current = undefined;
    drawn.current?.show(undefined);
  }, []);
  useImperativeHandle(ref, () => ({ clearHighlight }), [clearHighlight]);

  // New data keep the mark on the time that the user chose, if they have one there.
  const latestMark = useRef(mark);
  latestMark.current = mark;
  useEffect(() => {
    const chosen = marked.current;
    clearHighlight();
    if (!defaultHighlightable) return;
    const same = chosen && findNearest(series, chosen.x);
    latestMark.current(same && same.timeStamp === chosen.timeStamp ? same : findNewest(series));
  }, [series, defaultHighlightable, clearHighlight]);

  const touch = useChartTouch({
    onPoint: (x) => mark(findNearest(series, span.from + ((x - left) / width) * (span.to - span.from))),
    onDrag: (distance) => {
      if (isZoomed) onMove?.(1, 0, distance / width);
      return isZoomed;
    },
    onPinch: (by, x, distance) => onMove?.(by, (x - left) / width, distance / width),
  });

  const [spoken, setSpoken] = useState('');
  const speak = () => {
    const { x } = marked.current ?? {};
    if (x === undefined) return;
    const values = series.flatMap((dataSet) => {
      const value = getPointAt(dataSet, x)?.value;
      if (value == null) return [];
      return `${dataSet.title} ${showDecimalPoint(String(unitConvert({ value, type: dataSet.unit })))}`;
    });
    setSpoken([getPlaceText(kind, xAxisConfig, x), ...values].join(', '));
  };
  const step = (direction: 1 | -1) => {
    mark(findNeighbour(series, marked.current?.x ?? span.from, direction));
    speak();
  };
  /** Screen readers and keyboards move the mark as they move a slider; without values there is nothing to move. */
  const slider = series.length > 0 && {
    accessible: true,
    role: 'slider',
    tabIndex: 0,
    'aria-label': [...new Set(series.map(({ title }) => title))].join(', '),
    'aria-valuetext': spoken,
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
