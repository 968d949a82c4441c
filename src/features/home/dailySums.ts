import { type LiveParameter, LiveParameterType as Value } from '@/domain/house/live/chartParameters';
import type { HouseKind } from '@/domain/house/model/kinds';

const { SOLAR_VALUE, CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE } = Value;
const BATTERY = [Value.CHARGING_VALUE, Value.DISCHARGE_VALUE];

/**
 * Sums shown for each kind of house, in pairs that belong together. If the number is odd, the first one stands
 * alone.
 */
const SUMS: Record<HouseKind, LiveParameter[]> = {
  BATTERY: [CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE, ...BATTERY],
  GRID_ONLY: [CONSUMPTION_VALUE, IMPORTED_VALUE],
  SOLAR_BATTERY: [SOLAR_VALUE, CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE, ...BATTERY],
  SOLAR: [SOLAR_VALUE, CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE],
  SOLAR_SALE: [SOLAR_VALUE],
  OWN_SOLAR_BATTERY: [SOLAR_VALUE, CONSUMPTION_VALUE, IMPORTED_VALUE, ...BATTERY],
  OWN_SOLAR: [SOLAR_VALUE, CONSUMPTION_VALUE, IMPORTED_VALUE],
  GENERATOR: [CONSUMPTION_VALUE],
  OFF_GRID: [SOLAR_VALUE, CONSUMPTION_VALUE, ...BATTERY],
};

/** Only solar power earns money. */
export const getDailyCards = (kind: HouseKind) => ({
  income: SUMS[kind].includes(SOLAR_VALUE) ? Value.REVENUE_VALUE : null,
  sums: SUMS[kind],
});
