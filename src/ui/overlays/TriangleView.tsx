import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';

export interface TriangleViewProps {
  /** Default: the theme's colour. */
  color?: string;
  /** Half the base. */
  size?: number;
  /** Direction in which it points. */
  direction?: 'top' | 'bottom' | 'left' | 'right';
}

const TURNS = { top: 0, right: 90, bottom: 180, left: 270 };

/** Triangle for speech bubbles and arrows. */
export function TriangleView({ color, size = scaleSize(4), direction = 'top' }: TriangleViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const side = 2 * size;
  return (
    <View style={{ width: side, height: side, transform: [{ rotate: `${TURNS[direction]}deg` }] }}>
      <Svg width={side} height={side}>
        <Path d={`M${size},0L${side},${side}H0Z`} fill={color ?? appColor.status_primary} />
      </Svg>
    </View>
  );
}
