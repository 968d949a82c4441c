import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useUserInterfaceStyle } from '../../../core/theme';
import { FlowLineType } from '../model/energyFlow';
import { FlowMarks } from './FlowMarks';
import { getHeight, type Point, type Sizes } from './geometry';
import type { FlowKey } from './items';
import { ITEM_COLORS } from './looks';

const toPath = (line: Point[]) => `M${line.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`;

export interface FlowLineProps {
  item: FlowKey;
  state: FlowLineType;
  /** How long (ms) a mark takes to the place of the next one; null lets the marks rest. */
  pace: number | null;
  /** From the item to the inverter. */
  line: Point[];
  sizes: Sizes;
}

/** A row of dots between an item and the inverter, along which marks run with the energy. */
export const FlowLine = memo(function FlowLine({ item, state, pace, line, sizes }: FlowLineProps) {
  const { appColor } = useUserInterfaceStyle();
  const isOutward = state === FlowLineType.FROM_INVERTER;
  const isFlowing = isOutward || state === FlowLineType.TO_INVERTER;
  const color = appColor[ITEM_COLORS[item]] as string;
  const way = useMemo(() => (isOutward ? [...line].reverse() : line), [line, isOutward]);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={sizes.width} height={getHeight(sizes)}>
        <Path
          d={toPath(line)}
          fill="none"
          stroke={isFlowing ? color : appColor.line_flowchart}
          strokeOpacity={isFlowing ? 0.45 : 1}
          strokeWidth={3}
          strokeLinecap="round"
          strokeDasharray={state === FlowLineType.NO_DATA ? '0.1 14' : '0.1 6'}
        />
      </Svg>
      {isFlowing && <FlowMarks line={way} pace={pace} color={color} />}
    </View>
  );
});
