import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useUserInterfaceStyle } from '@/core/theme';
import { useIsStale } from '../states/staleness';
import { FlowMarks } from './FlowMarks';
import { getPace, type Point } from './path';

const WEIGHT = 3;

export interface FlowLineProps {
  /** Path between two nodes, from `bend`. Pass the same array as long as it does not change. */
  path: Point[];
  /** Direction of the energy along the path. `unknown`: nothing measures it. */
  flow: 'onward' | 'back' | 'still' | 'unknown';
  /** Colour of the energy's source. */
  color: string;
  /** W. More power moves faster. */
  power?: number | null;
  /** False while the line is out of sight or its values are outdated: the marks then pause. */
  isMoving?: boolean;
}

/** Dotted line between two nodes. Marks move along it with the energy. */
export const FlowLine = memo(function FlowLine({ path, flow, color, power, isMoving = true }: FlowLineProps) {
  const { appColor } = useUserInterfaceStyle();
  const isStale = useIsStale();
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
      {isFlowing && (
        <FlowMarks path={way} pace={isMoving && !isStale ? getPace(power ?? 0) : null} color={color} />
      )}
    </View>
  );
});
