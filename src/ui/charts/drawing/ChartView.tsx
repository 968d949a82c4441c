import { useCallback, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { setFontSize } from '../../../core/metrics';
import type { ChartViewProps, ValueAxis } from '../records';
import { AxisLabels, TimeLabels, WEATHER_HEIGHT, WeatherMarks } from './AxisLabels';
import { type ChartKind, getSpan, getTicks, limitSpan, type Size, type Span, writeLabel } from './geometry';
import { Highlight } from './Highlight';
import type { Frame } from './Mark';
import { Plot } from './Plot';

const LABEL_SIZE = 11;
/** Digits are about as wide as this part of their height. */
const DIGIT = 0.65;
const HOUR = 3600;
const SMALLEST_PART: Record<ChartKind, number> = { line: HOUR, bar: 3 };

const getWidth = (texts: string[], fontSize: number) =>
  Math.ceil(Math.max(0, ...texts.map((text) => text.length)) * fontSize * DIGIT);

/** Room for the labels around the plot, in whole pixels so that lines stay sharp. */
function getFrame({ width, height }: Size, fontSize: number, props: ChartViewProps): Frame {
  const { leftAxisConfig, rightAxisConfig, xAxisConfig } = props;
  const lineHeight = Math.round(fontSize * 1.4);
  // Half a time of day hangs over each end of the plot, which is as wide as two digits and a gap.
  const getMargin = (axis?: ValueAxis | null) =>
    getWidth(
      ['00', ...(axis?.drawLabels ? axis.intervalList.map((value) => writeLabel(axis, value)) : [])],
      fontSize,
    ) + 8;
  const left = getMargin(leftAxisConfig);
  const right = getMargin(rightAxisConfig);
  const top = leftAxisConfig?.unit || rightAxisConfig?.unit ? lineHeight + 8 : 8;
  const bottom = lineHeight + 6 + (xAxisConfig.datas?.length ? WEATHER_HEIGHT : 0);
  return { left, right, top, width: width - left - right, height: height - top - bottom };
}

/** Draws the chart itself; `RNLineChart` and `RNBarChart` load it. */
export default function ChartView({ kind, ...props }: ChartViewProps & { kind: ChartKind }) {
  const { dataSets, leftAxisConfig, rightAxisConfig, xAxisConfig, xScalable, style } = props;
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

  /** Zooms about a place and moves it; both are told as parts of the width. */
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
  const frame = size && getFrame(size, fontSize, props);
  const width = frame?.width ?? 0;
  const labelWidth = getWidth(xAxisConfig.intervalList ?? [kind === 'line' ? '00:00' : '00'], fontSize) + 6;
  const ticks = useMemo(
    () => getTicks(kind, xAxisConfig, span, width, labelWidth),
    [kind, xAxisConfig, span, width, labelWidth],
  );

  const { left = 0, right = 0, top = 0, height = 0 } = frame ?? {};
  const isDrawn = width > 0 && height > 0;
  return (
    <View style={[styles.chart, style]} onLayout={measure}>
      {isDrawn && (
        <>
          <AxisLabels
            axis={leftAxisConfig}
            side="left"
            room={left}
            top={top}
            height={height}
            fontSize={fontSize}
          />
          <AxisLabels
            axis={rightAxisConfig}
            side="right"
            room={right}
            top={top}
            height={height}
            fontSize={fontSize}
          />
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
            <TimeLabels
              kind={kind}
              axis={xAxisConfig}
              ticks={ticks}
              span={span}
              width={width}
              top={height}
              fontSize={fontSize}
            />
            <WeatherMarks
              marks={xAxisConfig.datas}
              span={span}
              width={width}
              top={height + fontSize * 1.4 + 6}
            />
          </View>
          <Highlight
            {...props}
            kind={kind}
            span={span}
            ticks={ticks}
            frame={{ left, right, top, width, height }}
            fontSize={fontSize}
            isZoomed={span.to - span.from < whole.to - whole.from}
            onMove={xScalable ? move : undefined}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { flex: 1, overflow: 'hidden' },
  plot: { position: 'absolute', bottom: 0 },
});
