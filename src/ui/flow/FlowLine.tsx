import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useUserInterfaceStyle } from '../../core/theme';
import { FlowMarks } from './FlowMarks';
import { getPace, type Point } from './path';

const WEIGHT = 3;

export interface FlowLineProps {
  /** From one node to another, made by `bend`; kept the same as long as it does not change. */
  path: Point[];
  /** Where energy goes: along the path, back along it, or nowhere; `unknown` where nothing measures it. */
  flow: 'onward' | 'back' | 'still' | 'unknown';
  /** Of what the energy comes from. */
  color: string;
  /** W: more power moves faster. */
  power?: number | null;
  /** Off while nobody sees the line, or its values are old: the marks wait where they are. */
  isMoving?: boolean;
}

/** A row of dots between two nodes, along which marks run with the energy. */
export const FlowLine = memo(function FlowLine({ path, flow, color, power, isMoving = true }: FlowLineProps) {
  const { appColor } = useUserInterfaceStyle();
  const isFlowing = flow === 'onward' || flow === 'back';
  const way = useMemo(() => (flow === 'back' ? [...path].reverse() : path), [path, flow]);
  const reach = (axis: keyof Point) => Math.max(...path.map((point) => point[axis])) + WEIGHT;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={reach('x')} height={reach('y')}>
        <Path
          d={`M${path.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`}
          fill="none"
          stroke={isFlowing ? color : appColor.line_flowchart}
          strokeOpacity={isFlowing ? 0.45 : 1}
          strokeWidth={WEIGHT}
          strokeLinecap="round"
          strokeDasharray={flow === 'unknown' ? '0.1 14' : '0.1 6'}
        />
      </Svg>
      {isFlowing && <FlowMarks path={way} pace={isMoving ? getPace(power ?? 0) : null} color={color} />}
    </View>
  );
});
