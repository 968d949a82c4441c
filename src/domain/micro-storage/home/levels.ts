import type { ColorName } from '@/core/theme/palettes';
import type { ChargeBand, ChartPoint } from '@/ui/charts';

/** Same colours as in the bar of a plan. */
export const getLevelColor = ({ colorFlag = 0 }: Pick<ChartPoint, 'colorFlag'>): ColorName => {
  if (colorFlag === 0) return 'chartA2A2A2';
  return colorFlag > 0 ? 'chart_green_5' : 'chart_red_4';
};

/** Returns the spans of time in which the battery charged without interruption. */
export function getChargeBands(points: ChartPoint[], color: string): ChargeBand[] {
  const bands: ChargeBand[] = [];
  points.forEach(({ x, colorFlag = 0 }, index) => {
    if (colorFlag <= 0) return;
    const last = bands.at(-1);
    if (last && (points[index - 1]?.colorFlag ?? 0) > 0) last.end = x;
    else bands.push({ start: x, end: x, color });
  });
  return bands;
}
