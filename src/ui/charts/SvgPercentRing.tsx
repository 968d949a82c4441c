import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useUserInterfaceStyle } from '@/core/theme';

export interface SvgPercentRingProps {
  size: number;
  ringWidth: number;
  /** Parts in clockwise order from the top. `percent` is a fraction; 1 is the whole ring. */
  partList?: { percent: number; color: string }[];
  /** Colour of the rest. Default: grey. */
  restColor?: string;
  restOpacity?: number;
  hasRoundEnds?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function SvgPercentRing({
  size,
  ringWidth,
  partList = [],
  restColor,
  restOpacity,
  hasRoundEnds,
  style,
}: SvgPercentRingProps) {
  const { appColor } = useUserInterfaceStyle();
  if (ringWidth > size / 2) return null;
  const middle = size / 2;
  const radius = (size - ringWidth) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: middle, cy: middle, r: radius, fill: 'none', strokeWidth: ringWidth };
  let start = 0;
  return (
    <Svg width={size} height={size} style={style}>
      <Circle {...circle} stroke={restColor ?? appColor.emptyBarColor} strokeOpacity={restOpacity} />
      {partList.map(({ percent, color }, index) => {
        const angle = 360 * start - 90;
        start += percent;
        return percent > 0 ? (
          <Circle
            // biome-ignore lint/suspicious/noArrayIndexKey: parts are known by their place
            key={index}
            {...circle}
            stroke={color}
            strokeLinecap={hasRoundEnds ? 'round' : 'butt'}
            strokeDasharray={`${length * Math.min(percent, 1)} ${length}`}
            transform={`rotate(${angle} ${middle} ${middle})`}
          />
        ) : null;
      })}
    </Svg>
  );
}
