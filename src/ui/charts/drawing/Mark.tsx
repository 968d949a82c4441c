import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, G, Line, Rect, Text } from 'react-native-svg';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { getPointAt } from '../data/points';
import type { ChartPoint, ChartViewProps } from '../records';
import {
  axisOf,
  type ChartKind,
  type Frame,
  getMarkText,
  getTextWidth,
  getThumbRoom,
  keepInside,
  type PlacedTick,
  type Span,
  toHeight,
  toPixel,
} from './geometry';

export interface MarkHandle {
  /** `isTouched` adds the tip with the values. */
  show(point: ChartPoint | undefined, isTouched?: boolean): void;
}

interface MarkProps extends Omit<ChartViewProps, 'ref'> {
  kind: ChartKind;
  span: Span;
  /** Labels below the plot. The mark's time hides those that it touches. */
  ticks: PlacedTick[];
  frame: Frame;
  fontSize: number;
  ref: Ref<MarkHandle>;
}

/** Lets browsers move the mark without repainting the lines below it. */
const OWN_LAYER = Platform.OS === 'web' && ({ willChange: 'transform' } as ViewStyle);

/** Distance between plot and labels, and around the text of the time. */
const GAP = 6;
const THUMB = 10;

/**
 * Marks the touched time: a line with a dot on each series, or a light column over the bars. It is a single
 * drawing without layout, because it follows the finger in every frame.
 */
export function Mark({ ref, kind, span, ticks, frame, fontSize, ...chart }: MarkProps) {
  const { appColor } = useUserInterfaceStyle();
  const [{ point, isTouched }, setMarked] = useState<{ point?: ChartPoint; isTouched?: boolean }>({});
  useImperativeHandle(
    ref,
    () => ({
      show: (next, isTouchedNow) =>
        setMarked((known) =>
          known.point === next && known.isTouched === isTouchedNow
            ? known
            : { point: next, isTouched: isTouchedNow },
        ),
    }),
    [],
  );

  const { left, top, right, width, height } = frame;
  const x = toPixel(span, width, point?.x ?? Number.NaN);
  if (!point || !(x >= 0 && x <= width)) return null;

  const time = getMarkText(kind, chart.xAxisConfig, point.x);
  const half = getTextWidth(time, fontSize) / 2 + GAP;
  const middle = Math.min(keepInside(x, time, fontSize, frame), width + right - half);
  const covered = ticks.flatMap(({ at, text }) => {
    const halfOfTick = getTextWidth(text, fontSize) / 2;
    return Math.abs(at - middle) < half + halfOfTick + GAP / 2 ? [at - halfOfTick, at + halfOfTick] : [];
  });
  const slot = width / (span.to - span.from);
  const accent = toInk(appColor.mainTheme, appColor);
  const label = { y: height + GAP + getThumbRoom(chart.isTimeSlider), height: fontSize * 1.4 };
  return (
    <>
      <Svg
        aria-hidden
        width={left + width + right}
        height={top + label.y + label.height}
        viewBox={`${-left} ${-top} ${left + width + right} ${top + label.y + label.height}`}
        style={[StyleSheet.absoluteFill, OWN_LAYER]}
      >
        {kind === 'bar' ? (
          <Rect
            x={x - slot / 2}
            width={slot}
            height={height}
            rx={4}
            fill={appColor.basic_difference}
            opacity={0.08}
          />
        ) : (
          <G transform={`translate(${x},0)`}>
            <Line y2={height} stroke={appColor.text_supplementary} strokeWidth={1} />
            {chart.isTimeSlider && (
              <>
                <Line x1={-x} y1={height} y2={height} stroke={accent} strokeWidth={4} strokeLinecap="round" />
                <Circle cy={height} r={THUMB} fill={appColor.card_bg_1} stroke={accent} strokeWidth={2} />
              </>
            )}
            {chart.dataSets.datas.map((dataSet) => {
              const axis = axisOf(chart, dataSet);
              const touched = axis && getPointAt(dataSet, point.x);
              return touched && touched.value != null ? (
                <Circle
                  key={dataSet.key}
                  cy={toHeight(axis, height, touched.y)}
                  r={4.5}
                  fill={dataSet.color}
                  stroke={appColor.card_bg_1}
                  strokeWidth={2}
                />
              ) : null;
            })}
          </G>
        )}
        {covered.length > 0 && (
          <Rect
            {...label}
            x={Math.min(...covered)}
            width={Math.max(...covered) - Math.min(...covered)}
            fill={appColor.card_bg_1}
          />
        )}
        <G transform={`translate(${middle},0)`}>
          <Rect {...label} x={-half} width={2 * half} rx={GAP} fill={appColor.text_headline} />
          <Text
            y={label.y + fontSize * 1.07}
            fontSize={fontSize}
            textAnchor="middle"
            fill={appColor.card_bg_1}
          >
            {time}
          </Text>
        </G>
      </Svg>
      {isTouched && chart.tip && (
        <Tip at={left + x} isLeft={x > width / 2} frame={frame}>
          {chart.tip}
        </Tip>
      )}
    </>
  );
}

interface TipProps {
  at: number;
  /** Side of the point with more space. */
  isLeft: boolean;
  frame: Frame;
  children: ReactNode;
}

/** Moved by its transform only, without a new layout. */
function Tip({ at, isLeft, frame: { top, width, height }, children }: TipProps) {
  const [tall, setTall] = useState(1);
  const shift = at + (isLeft ? -TIP_GAP : TIP_GAP);
  return (
    <View
      pointerEvents="none"
      onLayout={({ nativeEvent: { layout } }) => setTall(layout.height)}
      style={[
        styles.tip,
        { top, maxWidth: width / 2 },
        {
          transformOrigin: 'top left',
          // Nine values in the largest type are higher than a small phone in landscape, so scale them down.
          transform: [
            { translateX: shift },
            { scale: Math.min(1, height / tall) },
            { translateX: isLeft ? '-100%' : 0 },
          ],
        },
      ]}
    >
      {children}
    </View>
  );
}

const TIP_GAP = 10;

const styles = StyleSheet.create({ tip: { position: 'absolute', left: 0 } });
