import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, Line, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { useUserInterfaceStyle } from '@/core/theme';
import { Icon } from '@/ui/icons/Icon';
import type { ChargeBand, ChartDataSet, DisplayChartData } from '../records';
import {
  axisOf,
  type ChartKind,
  getAreaPath,
  getBarPaths,
  getLinePath,
  type Span,
  toHeight,
  toPixel,
} from './geometry';

type Axes = Pick<DisplayChartData, 'leftAxisConfig' | 'rightAxisConfig'>;
interface PlotProps extends Axes {
  kind: ChartKind;
  series: ChartDataSet[];
  bands?: ChargeBand[];
  /** Time span of the chart, and its visible part. */
  whole: Span;
  span: Span;
  width: number;
  height: number;
}

/** Space for the half of a line that lies outside the plot. */
const EDGE = 2;

function Grid({
  leftAxisConfig,
  rightAxisConfig,
  width,
  height,
}: Pick<PlotProps, 'width' | 'height'> & Axes) {
  const { appColor } = useUserInterfaceStyle();
  const axis = leftAxisConfig ?? rightAxisConfig;
  if (!axis) return null;
  return axis.intervalList.map((value) => {
    const y = Math.round(toHeight(axis, height, value));
    const color = value === 0 ? appColor.chart_line : appColor.chart_axis_grid;
    return <Line key={value} x1={0} x2={width} y1={y} y2={y} stroke={color} strokeWidth={1} />;
  });
}

/** Drawn once for the whole width. Zooming only stretches the result. */
const Lines = memo(function Lines({
  series,
  leftAxisConfig,
  rightAxisConfig,
  whole,
  width,
  height,
}: Omit<PlotProps, 'kind' | 'bands' | 'span'>) {
  const gradient = useId().replace(/\W/g, '');
  const size = { width, height };
  const lines = series.flatMap((dataSet) => {
    const axis = axisOf({ leftAxisConfig, rightAxisConfig }, dataSet);
    return axis ? [{ dataSet, axis, path: getLinePath(dataSet, axis, whole, size) }] : [];
  });
  const [first] = lines;
  return (
    <>
      {first && (
        <>
          <Defs>
            <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={height} gradientUnits="userSpaceOnUse">
              <Stop offset={0} stopColor={first.dataSet.color} stopOpacity={0.28} />
              <Stop offset={1} stopColor={first.dataSet.color} stopOpacity={0.04} />
            </LinearGradient>
          </Defs>
          <Path d={getAreaPath(first.dataSet, first.axis, whole, size)} fill={`url(#${gradient})`} />
        </>
      )}
      {lines.map(({ dataSet, path }) => (
        <Path
          key={dataSet.key}
          d={path}
          fill="none"
          stroke={dataSet.color}
          strokeWidth={lines.length > 3 ? 1.5 : 2}
          strokeLinejoin="round"
          strokeLinecap="round"
          vectorEffect="non-scaling-stroke"
        />
      ))}
    </>
  );
});

function Bars({ series, leftAxisConfig, rightAxisConfig, span, width, height }: PlotProps) {
  return series.map((dataSet, index) => {
    const axis = axisOf({ leftAxisConfig, rightAxisConfig }, dataSet);
    if (!axis) return null;
    const paths = getBarPaths(dataSet, index, series.length, axis, span, { width, height });
    return paths.map(([color, path]) => <Path key={dataSet.key + color} d={path} fill={color} />);
  });
}

/** Grid, bands and series: everything that does not change while a finger moves over the chart. */
export const Plot = memo(function Plot(props: PlotProps) {
  const { kind, bands = [], whole, span, width, height } = props;
  const stretch = (whole.to - whole.from) / (span.to - span.from);
  const shift = -toPixel(whole, width, span.from) * stretch;
  const placeOf = ({ start, end }: ChargeBand) => {
    const from = toPixel(span, width, start - 0.5);
    return { from, wide: toPixel(span, width, end + 0.5) - from };
  };
  return (
    <View style={[styles.plot, { width, height: height + 2 * EDGE }]} pointerEvents="none">
      <Svg width={width} height={height + 2 * EDGE} viewBox={`0 ${-EDGE} ${width} ${height + 2 * EDGE}`}>
        {bands.map((band) => (
          <Rect
            key={band.start}
            x={placeOf(band).from}
            width={placeOf(band).wide}
            height={height}
            fill={band.color}
            opacity={0.12}
          />
        ))}
        <Grid {...props} />
        {kind === 'bar' ? (
          <Bars {...props} />
        ) : (
          <G transform={`matrix(${stretch},0,0,1,${shift},0)`}>
            <Lines
              series={props.series}
              leftAxisConfig={props.leftAxisConfig}
              rightAxisConfig={props.rightAxisConfig}
              whole={whole}
              width={width}
              height={height}
            />
          </G>
        )}
      </Svg>
      {bands.map((band) => (
        <View
          key={band.start}
          style={[styles.bandMark, { left: placeOf(band).from, width: placeOf(band).wide }]}
        >
          <Icon name="shandian" size={12} color={band.color} />
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  plot: { position: 'absolute', top: -EDGE, overflow: 'hidden' },
  bandMark: { position: 'absolute', top: EDGE + 2, alignItems: 'center' },
});
