import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { useUserInterfaceStyle } from '../../core/theme';
import { SubText } from '../SubText';
import {
  axisOf,
  type ChartKind,
  getPlaceText,
  getPointAt,
  type Span,
  type Tick,
  toHeight,
  toPixel,
} from './geometry';
import type { ChartPoint, ChartViewProps } from './records';

/** The plot inside the chart, in pixels. */
export interface Frame {
  left: number;
  top: number;
  /** Between the plot and the right edge. */
  right: number;
  width: number;
  height: number;
}

export interface MarkHandle {
  show(point: ChartPoint | undefined): void;
}

interface MarkProps extends Omit<ChartViewProps, 'ref'> {
  kind: ChartKind;
  span: Span;
  /** The labels below the plot: the touched time covers those that it meets. */
  ticks: Tick[];
  frame: Frame;
  fontSize: number;
  ref: Ref<MarkHandle>;
}

const DOT = 12;

/** The touched time: a line with a dot on each series, or a light column behind the bars. */
export function Mark({ ref, kind, span, ticks, frame, fontSize, ...chart }: MarkProps) {
  const { appColor } = useUserInterfaceStyle();
  const [point, show] = useState<ChartPoint>();
  useImperativeHandle(ref, () => ({ show }), []);

  const { left, top, right, width, height } = frame;
  const x = point ? toPixel(span, width, point.x) : -1;
  if (!point || x < 0 || x > width) return null;

  const dots = chart.dataSets.datas.flatMap((dataSet) => {
    const axis = kind === 'line' && axisOf(chart, dataSet);
    const touched = axis && getPointAt(dataSet, point.x);
    return touched && touched.value != null
      ? [{ key: dataSet.key, color: dataSet.color, y: toHeight(axis, height, touched.y) }]
      : [];
  });
  const time = getPlaceText(kind, chart.xAxisConfig, point.x);
  const halfOf = (text: string) => (text.length * fontSize * 0.6) / 2 + 6;
  const halfOfTime = halfOf(time);
  const middle = Math.min(x, width + right - halfOfTime);
  const covered = ticks.flatMap((tick) => {
    const [at, half] = [toPixel(span, width, tick.x), halfOf(tick.text)];
    return Math.abs(at - middle) < half + halfOfTime - 6 ? [at - half, at + half] : [];
  });
  const slot = width / (span.to - span.from);
  return (
    <View style={[styles.marks, { left, top, width, height }]} pointerEvents="none">
      {kind === 'bar' ? (
        <View
          style={[
            styles.slot,
            {
              height,
              width: slot,
              backgroundColor: appColor.basic_difference,
              transform: [{ translateX: x - slot / 2 }],
            },
          ]}
        />
      ) : (
        <View style={[styles.line, { transform: [{ translateX: x - DOT / 2 }] }]}>
          <Svg width={DOT} height={height + DOT} viewBox={`0 ${-DOT / 2} ${DOT} ${height + DOT}`}>
            <Line
              x1={DOT / 2}
              x2={DOT / 2}
              y1={0}
              y2={height}
              stroke={appColor.text_supplementary}
              strokeWidth={1}
            />
            {dots.map(({ key, color, y }) => (
              <Circle
                key={key}
                cx={DOT / 2}
                cy={y}
                r={4.5}
                fill={color}
                stroke={appColor.card_bg_1}
                strokeWidth={2}
              />
            ))}
          </Svg>
        </View>
      )}
      {covered.length > 0 && (
        <View
          style={[
            styles.cover,
            {
              top: height + 6,
              height: fontSize * 1.4,
              left: Math.min(...covered),
              width: Math.max(...covered) - Math.min(...covered),
              backgroundColor: appColor.card_bg_1,
            },
          ]}
        />
      )}
      <SubText
        preset="caption"
        color={appColor.card_bg_1}
        numberOfLines={1}
        style={[
          styles.time,
          {
            fontSize,
            lineHeight: fontSize * 1.4,
            top: height + 6,
            width: 2 * halfOfTime,
            backgroundColor: appColor.text_headline,
            transform: [{ translateX: middle - halfOfTime }],
          },
        ]}
      >
        {time}
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { position: 'absolute' },
  line: { position: 'absolute', top: -DOT / 2 },
  slot: { position: 'absolute', opacity: 0.08, borderRadius: 4 },
  cover: { position: 'absolute' },
  time: { position: 'absolute', textAlign: 'center', borderRadius: 6, overflow: 'hidden' },
});
