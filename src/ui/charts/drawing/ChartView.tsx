import { useCallback, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { setFontSize } from '@/core/metrics';
import type { ChartViewProps, ValueAxis } from '../records';
import { AxisLabels, TimeLabels, WEATHER_HEIGHT, WeatherMarks } from './AxisLabels';
import {
  type ChartKind,
  type Frame,
  getSpan,
  getTextWidth,
  getThumbRoom,
  getTicks,
  limitSpan,
  placeTicks,
  type Size,
  type Span,
  writeLabel,
} from './geometry';
import { Highlight } from './Highlight';
import { Plot } from './Plot';

const LABEL_SIZE = 11;
const HOUR = 3600;
const SMALLEST_PART: Record<ChartKind, number> = { line: HOUR, bar: 3 };

const getWidth = (texts: string[], fontSize: number) =>
  Math.ceil(Math.max(0, ...texts.map((text) => getTextWidth(text, fontSize))));

type Axes = Pick<ChartViewProps, 'leftAxisConfig' | 'rightAxisConfig' | 'xAxisConfig' | 'isTimeSlider'>;

/** Half the size of the dot on the last point. */
const EDGE = 6;

/** Returns the position of the plot between its labels, in whole pixels so that lines stay sharp. */
function getFrame(
  { width, height }: Size,
  fontSize: number,
  { leftAxisConfig, rightAxisConfig, xAxisConfig, isTimeSlider }: Axes,
): Frame {
  const lineHeight = Math.round(fontSize * 1.4);
  const getMargin = (axis?: ValueAxis | null) =>
    axis?.drawLabels
      ? getWidth(
          axis.intervalList.map((value) => writeLabel(axis, value)),
          fontSize,
        ) + 8
      : EDGE;
  const left = getMargin(leftAxisConfig);
  const right = getMargin(rightAxisConfig);
  // Reserve the space for the unit even without one, so that nothing jumps when the first values arrive.
  const top = isTimeSlider ? 8 : lineHeight + 8;
  const bottom =
    lineHeight + 6 + getThumbRoom(isTimeSlider) + (xAxisConfig.datas?.length ? WEATHER_HEIGHT : 0);
  return { left, right, top, width: width - left - right, height: height - top - bottom };
}

/** Draws the chart. Use `RNLineChart` or `RNBarChart`, which load it. */
export default function ChartView({ kind, ...props }: ChartViewProps & { kind: ChartKind }) {
  const { dataSets, leftAxisConfig, rightAxisConfig, xAxisConfig, xScalable, isTimeSlider, style } = props;
  const series = dataSets.datas;
  const [size, setSize] = useState<Size | null>(null);
  const [part, setPart] = useState<Span | null>(null);

  const whole = useMemo(() => getSpan(kind, xAxisConfig, series), [kind, xAxisConfig, series]);
  const span = useMemo(
    () => (part && xScalable ? limitSpan(part, whole, SMALLEST_PART[kind]) : whole),
    [part, xScalable, whole, kind],
  );

  const measure = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    setSize((known) => (known?.width === width && known.height === height ? known : { width, height }));
  }, []);

  /** Zooms around a point and moves the chart. `at` and `shift` are fractions of the width. */
  const move = useCallback(
    (by: number, at: number, shift: number) =>
      setPart((current) => {
        const shown = limitSpan(current ?? whole, whole, SMALLEST_PART[kind]);
        const length = (shown.to - shown.from) / by;
        const from = shown.from + (shown.to - shown.from) * at - length * (at + shift);
        return limitSpan({ from, to: from + length }, whole, SMALLEST_PART[kind]);
      }),
    [whole, kind],
  );

  const fontSize = setFontSize(LABEL_SIZE);
  const frame = useMemo(
    () => size && getFrame(size, fontSize, { leftAxisConfig, rightAxisConfig, xAxisConfig, isTimeSlider }),
    [size, fontSize, leftAxisConfig, rightAxisConfig, xAxisConfig, isTimeSlider],
  );
  const ticks = useMemo(() => {
    if (!frame) return [];
    const texts = xAxisConfig.intervalList ?? [kind === 'line' ? '00:00' : '00'];
    const found = getTicks(kind, xAxisConfig, span, frame.width, getWidth(texts, fontSize) + 6);
    return placeTicks(kind, xAxisConfig, found, span, frame, fontSize);
  }, [kind, xAxisConfig, span, frame, fontSize]);

  if (!frame || frame.width <= 0 || frame.height <= 0) {
    return <View style={[styles.chart, style]} onLayout={measure} />;
  }
  const { left, right, top, width, height } = frame;
  const labels = { top, height, fontSize };
  return (
    <View style={[styles.chart, style]} onLayout={measure}>
      <AxisLabels axis={leftAxisConfig} side="left" room={left} {...labels} />
      <AxisLabels axis={rightAxisConfig} side="right" room={right} {...labels} />
      <View style={[styles.plot, { left, top, width }]}>
        <Plot
          kind={kind}
          series={series}
          leftAxisConfig={leftAxisConfig}
          rightAxisConfig={rightAxisConfig}
          bands={xAxisConfig.socConfig}
          whole={whole}
          span={span}
          width={width}
          height={height}
        />
        <TimeLabels ticks={ticks} top={height + getThumbRoom(isTimeSlider)} fontSize={fontSize} />
        <WeatherMarks marks={xAxisConfig.datas} span={span} width={width} top={height + fontSize * 1.4 + 6} />
      </View>
      <Highlight
        {...props}
        kind={kind}
        span={span}
        ticks={ticks}
        frame={frame}
        fontSize={fontSize}
        isZoomed={span.to - span.from < whole.to - whole.from}
        onMove={xScalable ? move : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { flex: 1, overflow: 'hidden' },
  plot: { position: 'absolute', bottom: 0 },
});
