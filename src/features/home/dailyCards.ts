import { HouseChartParameterType as Value } from '../../domain/house/model/chartParameters';
import type { HouseKind } from '../../domain/house/model/kinds';

const { SOLAR_VALUE, CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE, REVENUE_VALUE } = Value;
const BATTERY = [Value.CHARGING_VALUE, Value.DISCHARGE_VALUE];

/**
 * What a house shows of its day: what it has earned, then in pairs what belongs together. Where the number is
 * odd the first stands alone.
 */
const CARDS: Record<HouseKind, (typeof SOLAR_VALUE)[]> = {
  BATTERY: [CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE, ...BATTERY],
  GRID_ONLY: [CONSUMPTION_VALUE, IMPORTED_VALUE],
  SOLAR_BATTERY: [REVENUE_VALUE, SOLAR_VALUE, CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE, ...BATTERY],
  SOLAR: [REVENUE_VALUE, SOLAR_VALUE, CONSUMPTION_VALUE, GRID_VALUE, IMPORTED_VALUE],
  SOLAR_SALE: [REVENUE_VALUE, SOLAR_VALUE],
  OWN_SOLAR_BATTERY: [REVENUE_VALUE, SOLAR_VALUE, CONSUMPTION_VALUE, IMPORTED_VALUE, ...BATTERY],
  OWN_SOLAR: [REVENUE_VALUE, SOLAR_VALUE, CONSUMPTION_VALUE, IMPORTED_VALUE],
  GENERATOR: [CONSUMPTION_VALUE],
  OFF_GRID: [REVENUE_VALUE, SOLAR_VALUE, CONSUMPTION_VALUE, ...BATTERY],
};
export const getDailyCards = (kind: HouseKind) => CARDS[kind];
