import type { ColorName } from '@/core/theme/palettes';
import { toNumber } from '@/core/values/json';
import {
  type ConsumePeriodInfo,
  type DemandChartSegment,
  generateConsumePeriodInfo,
  generateConsumePeriodList4Chart,
  generateConsumePeriodPointData,
  type ServerConsumePeriod,
} from '@/domain/micro-storage/plans/demand';

export type Level = DemandChartSegment['type'];

/** Colour of each level in all charts. */
export const LEVEL_COLORS: Record<Level, ColorName> = {
  HIGH: 'cFC6D53',
  MIDDLE: 'cFFC13D',
  LOW: 'c39C75D',
};
export const LEVELS: Level[] = ['HIGH', 'MIDDLE', 'LOW'];
export const LISTS = {
  HIGH: 'highList',
  MIDDLE: 'middleList',
  LOW: 'lowList',
} as const satisfies Record<Level, keyof ConsumePeriodInfo>;

/** Returns the unit's estimate for each hour, once all levels have a power. 0 W is valid. */
export function estimateDemand(hours: number[] | null, levels: ServerConsumePeriod[]): DemandChartSegment[] {
  const powerOf = (type: Level) => toNumber(levels.find((level) => level.type === type)?.power);
  const [high, middle, low] = LEVELS.map(powerOf);
  if (high == null || middle == null || low == null) return [];
  const points = generateConsumePeriodPointData(hours ?? [], high, middle, low);
  return generateConsumePeriodList4Chart(generateConsumePeriodInfo(points));
}
