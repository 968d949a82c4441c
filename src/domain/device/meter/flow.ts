import type { TextKey } from '@/core/i18n';
import {
  FLOW_DIRECTION,
  type FlowDirection,
  type MeterConfigState,
  MeterDirectionType,
  type SavedCt,
} from './model';

/** The direction of the power at the grid, from the meter's reading and the way its clamp is mounted. */

const { UNKNOW, STATIC, GRID, PURCHASING } = FLOW_DIRECTION;
const { FORWARD, BACKWARD } = MeterDirectionType;
const OPPOSITE: Partial<Record<FlowDirection, FlowDirection>> = { [GRID]: PURCHASING, [PURCHASING]: GRID };
const GRID_PURPOSE = 'UTILITY';

/** Returns the transformer on the grid connection. */
export function findGridCt(config: MeterConfigState | undefined, isThreePhaseMeter: boolean): SavedCt {
  if (!isThreePhaseMeter) return config?.ct1 ?? null;
  return [config?.ct1, config?.ct2, config?.ct3].find((ct) => ct?.purpose === GRID_PURPOSE) ?? null;
}

export function getRealFlowDirection(measured: FlowDirection | null, gridCt: SavedCt): FlowDirection {
  if (!measured || !gridCt?.direction || gridCt.purpose !== GRID_PURPOSE) return UNKNOW;
  const opposite = OPPOSITE[measured];
  if (!opposite) return STATIC;
  if (gridCt.direction === FORWARD.key) return measured;
  return gridCt.direction === BACKWARD.key ? opposite : STATIC;
}

const STATES: Record<FlowDirection, TextKey | null> = {
  [UNKNOW]: null,
  [STATIC]: 'micro_storage_status_1',
  [GRID]: 'meter_direction_grid',
  [PURCHASING]: 'meter_direction_buy',
};
export const getFlowStateStr = (direction: FlowDirection): TextKey | null => STATES[direction];
