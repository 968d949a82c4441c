import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type NativeSyntheticEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { unitConvert } from '../../core/units';
import {
  axisOf,
  type ChartKind,
  findNearest,
  findNeighbour,
  findNewest,
  getPlaceText,
  getPointAt,
  type Span,
  toHeight,
  toPixel,
} from './geometry';
import { Mark } from './Mark';
import type { ChartPoint, ChartViewProps } from './records';
import { useChartTouch } from './useChartTouch';

/** The plot inside the chart, in pixels. */
export interface Frame {
  left: number;
  top: number;
  /** Between the plot and the right edge. */
  right: number;
  width: number;
  height: number;
}

interface HighlightProps extends ChartViewProps {
  kind: ChartKind;
  span: Span;
  frame: Frame;
  fontSize: number;
  isZoomed: boolean;
  onMove?(by: number, at: number, shift: number): void;
}

/** Takes the touches and marks the touched point. It alone is drawn again while a finger moves. */
export function Highlight(props: HighlightProps) {
  const { kind, dataSets, xAxisConfig, periodType, defaultHighlightable, onHighlightChanged, ref } = props;
  const { span, frame, fontSize, isZoomed, onMove } = props;
  const { left, top, right, width, height } = frame;
  const series = dataSets.datas;
  const [marked, setMarked] = useState<ChartPoint>();
  const current = useRef(marked);

  const mark = (point: ChartPoint | undefined) => {
    if (!point || point.x === current.current?.x) return;
    current.current = point;
    setMarked(point);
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
    current.current = undefined;
    setMarked(undefined);
  }, []);
  useImperativeHandle(ref, () => ({ clearHighlight }), [clearHighlight]);

  // New data keep the mark on the time that the user chose, if they have one there.
  const markRef = useRef(mark);
  markRef.current = mark;
  useEffect(() => {
    const chosen = current.current;
    clearHighlight();
    if (!defaultHighlightable) return;
    const same = chosen && findNearest(series, chosen.x);
    markRef.current(same && same.timeStamp === chosen.timeStamp ? same : findNewest(series));
  }, [series, defaultHighlightable, clearHighlight]);

  const touch = useChartTouch({
    onPoint: (x) => mark(findNearest(series, span.from + ((x - left) / width) * (span.to - span.from))),
    onDrag: (distance) => {
      if (isZoomed) onMove?.(1, 0, distance / width);
      return isZoomed;
    },
    onPinch: (by, x, distance) => onMove?.(by, (x - left) / width, distance / width),
  });

  const x = marked ? toPixel(span, width, marked.x) : -1;
  const points = series.flatMap((dataSet) => {
    const point = marked && getPointAt(dataSet, marked.x);
    return point && point.value != null ? [{ dataSet, point }] : [];
  });
  const dots = points.flatMap(({ dataSet, point }) => {
    const axis = kind === 'line' && axisOf(props, dataSet);
    return axis ? [{ key: dataSet.key, color: dataSet.color, y: toHeight(axis, height, point.y) }] : [];
  });

  const step = (direction: 1 | -1) => mark(findNeighbour(series, marked?.x ?? span.from, direction));
  /** Screen readers and keyboards move the mark as they move a slider. */
  const slider = {
    accessible: true,
    role: 'slider',
    tabIndex: 0,
    'aria-label': [...new Set(series.map(({ title }) => title))].join(', '),
    'aria-valuetext': points
      .map(
        ({ dataSet: { title, unit }, point: { value } }) => `${title} ${unitConvert({ value, type: unit })}`,
      )
      .join(', '),
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
      step(nativeEvent.actionName === 'increment' ? 1 : -1),
    onKeyDown: ({ nativeEvent }: NativeSyntheticEvent<{ key: string }>) => {
      if (nativeEvent.key === 'ArrowRight') step(1);
      if (nativeEvent.key === 'ArrowLeft') step(-1);
    },
  } as ViewProps;

  return (
    <View {...touch.outer} style={StyleSheet.absoluteFill}>
      {marked && x >= 0 && x <= width && (
        <View style={[styles.marks, { left, top }]} pointerEvents="none">
          <Mark
            kind={kind}
            x={x}
            dots={dots}
            height={height}
            slot={width / (span.to - span.from)}
            time={getPlaceText(kind, xAxisConfig, marked.x)}
            end={width + right}
            fontSize={fontSize}
          />
        </View>
      )}
      <View
        {...slider}
        {...touch.inner}
        ref={touch.ref}
        style={[StyleSheet.absoluteFill, touch.inner.style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { position: 'absolute', width: 0, height: 0 },
});
