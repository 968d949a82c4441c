import type { ComponentType } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

export interface DrawingProps {
  size?: number;
  color?: string;
  strokeWidth?: number;
}
export type IconComponent = ComponentType<DrawingProps>;

const STROKE = { fill: 'none', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

// Missing in the icon set, so drawn on the same grid.

export const CheckedMark = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Circle cx={12} cy={12} r={11} fill={color} />
    <Path d="m7.5 12.5 3 3 6-6.5" {...STROKE} stroke="#fff" />
  </Svg>
);

export const Celsius = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" {...STROKE} stroke={color}>
    <Circle cx={5} cy={7} r={2} />
    <Path d="M20 8.5a5 5 0 0 0-9 3v2a5 5 0 0 0 9 3" />
  </Svg>
);

export const Fahrenheit = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" {...STROKE} stroke={color}>
    <Circle cx={5} cy={7} r={2} />
    <Path d="M20 6h-8v13M12 12.5h6" />
  </Svg>
);

/** Filled, because it is shown on coloured bars. */
export const Bolt = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d="M14 2 4.500 13.500H11L9.500 22 19.500 10H13z" {...STROKE} fill={color} stroke={color} />
  </Svg>
);

export const Inverter = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" {...STROKE} stroke={color}>
    <Rect x={5} y={3} width={14} height={18} rx={3} />
    <Path d="M9 7.5h6M9 11.5h2" />
  </Svg>
);

/** Decimal point between digits. */
export const Point = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Circle cx={12} cy={14} r={4} fill={color} />
  </Svg>
);

export const Comma = ({ size, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d="M16 12.5c0 4.500-2.500 7.500-6.500 9 1.500-1.700 2.200-3.200 2.300-5A4 4 0 1 1 16 12.500"
      fill={color}
    />
  </Svg>
);
