import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { space } from '@/core/theme/layout';
import { showDecimalPoint } from '@/core/values/units';
import { SubText } from '@/ui/text/SubText';

interface Point {
  x: number;
  y: number;
}
/** A block between two points, in units of the chart. */
export interface BlockChartItem {
  start: Point;
  end: Point;
  color: string;
}

export interface BlockChartProps {
  dataList?: BlockChartItem[];
  /** Values at the right end and at the top line. */
  xMax: number;
  yMax: number;
  /** Evenly distributed labels, from the bottom up and from left to right. */
  yLabelList?: string[];
  xLabelList?: string[];
  /** Fills the blocks down to zero. */
  isDrawFill?: boolean;
  /** Connects neighbouring blocks. */
  isDrawLink?: boolean;
  isDrawYGirdLine?: boolean;
  /** Steps with a dashed line. */
  isDrawXGirdLine?: boolean;
  xGirdList?: number[];
  chartLeft?: number;
  chartRight?: number;
  yAxisUnit?: string;
  style?: StyleProp<ViewStyle>;
}

/** Half the size of a label, so that the outer ones are not cut off. */
const EDGE = 8;
/** Width of two digits with a gap, in multiples of the font size. */
const LABEL_ROOM = 1.6;

/** Shows levels over a day as blocks. */
export function BlockChart({
  dataList = [],
  xMax,
  yMax,
  yLabelList = [],
  xLabelList = [],
  isDrawFill = true,
  isDrawLink = false,
  isDrawYGirdLine = true,
  isDrawXGirdLine = false,
  xGirdList = [],
  chartLeft = space.s,
  chartRight = space.s,
  yAxisUnit,
  style,
}: BlockChartProps) {
  const { appColor } = useUserInterfaceStyle();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [plotWidth, plotHeight] = [width - chartLeft - chartRight, height - 2 * EDGE];
  const ground = height - EDGE;
  const at = ({ x, y }: Point): Point => ({
    x: chartLeft + (x * plotWidth) / xMax,
    y: ground - (y * plotHeight) / yMax,
  });
  const hasLevels = yLabelList.length > 1;
  const levelOf = (index: number) => ground - (index * plotHeight) / (yLabelList.length - 1);
  const blocks =
    xMax && yMax ? dataList.map(({ start, end, color }) => ({ start: at(start), end: at(end), color })) : [];
  const steps = Math.max(1, xLabelList.length - 1);
  // With large type only every second label fits.
  const every = plotWidth / steps < LABEL_ROOM * setFontSize(12) ? 2 : 1;
  const grid = { stroke: appColor.card_card_line, strokeWidth: 1 };

  return (
    <View style={[styles.chart, style]}>
      {yAxisUnit && <SubText preset="caption">{yAxisUnit}</SubText>}
      <View style={styles.row}>
        <View>
          {/* The widest label makes the column. */}
          {yLabelList.map((label) => (
            <SubText key={label} aria-hidden preset="caption" style={styles.measure}>
              {label}
            </SubText>
          ))}
          {hasLevels &&
            height > 0 &&
            yLabelList.map((label, index) => (
              <View key={label} style={[styles.level, { top: levelOf(index) - EDGE }]}>
                <SubText preset="caption">{showDecimalPoint(label)}</SubText>
              </View>
            ))}
        </View>
        <View
          onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
          style={styles.area}
        >
          {width > 0 && (
            <Svg width={width} height={height} style={styles.drawing}>
              {hasLevels &&
                isDrawYGirdLine &&
                yLabelList.map((label, index) => (
                  <Line
                    key={label}
                    {...grid}
                    x1={chartLeft}
                    x2={width - chartRight}
                    y1={levelOf(index)}
                    y2={levelOf(index)}
                  />
                ))}
              {isDrawXGirdLine &&
                xGirdList.length > 1 &&
                xGirdList.map((step) => {
                  const x = chartLeft + (step * plotWidth) / (xGirdList.length - 1);
                  return (
                    <Line key={step} {...grid} strokeDasharray="6 3" x1={x} x2={x} y1={EDGE} y2={ground} />
                  );
                })}
              {isDrawFill &&
                blocks.map(({ start, end, color }) => (
                  <Path
                    key={`fill ${start.x} ${start.y}`}
                    d={`M${start.x} ${ground}V${start.y}L${end.x} ${end.y}V${ground}Z`}
                    fill={addAlphaToColor(color, 20)}
                  />
                ))}
              {blocks.map(({ start, end, color }, index) => {
                const before = isDrawLink ? blocks[index - 1] : undefined;
                return [
                  before && (
                    <Line
                      key={`link ${start.x} ${start.y}`}
                      stroke={before.color}
                      strokeWidth={2}
                      x1={before.end.x}
                      y1={before.end.y}
                      x2={start.x}
                      y2={start.y}
                    />
                  ),
                  <Line
                    key={`edge ${start.x} ${start.y}`}
                    stroke={color}
                    strokeWidth={2}
                    x1={start.x}
                    y1={start.y}
                    x2={end.x}
                    y2={end.y}
                  />,
                ];
              })}
            </Svg>
          )}
          {width > 0 &&
            xLabelList.map(
              (label, index) =>
                index % every === 0 && (
                  <SubText
                    key={label}
                    preset="caption"
                    style={[styles.hour, { left: chartLeft + (index * plotWidth) / steps }]}
                  >
                    {label}
                  </SubText>
                ),
            )}
        </View>
      </View>
    </View>
  );
}

const LABEL = 30;
const styles = StyleSheet.create({
  chart: { flex: 1, minHeight: 140 },
  row: { flex: 1, flexDirection: 'row', marginBottom: 2 * EDGE + space.xs },
  measure: { height: 0, overflow: 'hidden' },
  level: { position: 'absolute', right: 0, height: 2 * EDGE, justifyContent: 'center' },
  area: { flex: 1 },
  drawing: { position: 'absolute' },
  hour: { position: 'absolute', top: '100%', width: LABEL, marginLeft: -LABEL / 2, textAlign: 'center' },
});
