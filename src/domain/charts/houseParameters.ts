import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { type UnitLadder, UnitType } from '@/core/values/units';

/** A value that house charts can show. */
export interface HouseParameter {
  key: string;
  title: TextKey;
  /** Undefined for money, which is shown in the currency of the house. */
  unit?: UnitLadder;
  color: ColorName;
}

const { POWER, PERCENT, ENERGY } = UnitType;

// Colours are the same as in the energy flow on Home.

/** Values for the chart of a day. */
export const HouseDayChartParameterType = {
  GENERATION_POWER: { key: 'dynamoGenPower', title: 'param_gen_power', unit: POWER, color: 'status_primary' },
  CONSUMPTION_POWER: {
    key: 'usePower',
    title: 'param_consumption_power',
    unit: POWER,
    color: 'consumptionPower',
  },
  UPS_LOAD_POWER: { key: 'upsPower', title: 'param_ups_load_power', unit: POWER, color: 'chart_pink' },
  GRID_POWER: { key: 'gridPower', title: 'param_grid_power', unit: POWER, color: 'gridPower' },
  IMPORTED_POWER: { key: 'buyPower', title: 'param_imported_power', unit: POWER, color: 'importedPower' },
  BATTERY_SOC: { key: 'batterySoc', title: 'param_soc', unit: PERCENT, color: 'chart_green2' },
  CHARGING_POWER: { key: 'chargePower', title: 'param_charging_power', unit: POWER, color: 'chargingPower' },
  DISCHARGE_POWER: {
    key: 'dischargePower',
    title: 'param_discharging_power',
    unit: POWER,
    color: 'dischargingPower',
  },
  SOLAR_POWER: { key: 'generationPower', title: 'param_solar_power', unit: POWER, color: 'generationPower' },
} as const satisfies Record<string, HouseParameter>;

/** Values for the charts of longer periods. */
export const HouseBarChartParameterType = {
  GENERATION_VALUE: { key: 'dynamoGen', title: 'param_gen_value', unit: ENERGY, color: 'status_primary' },
  CONSUMPTION_VALUE: {
    key: 'useValue',
    title: 'param_consumption_value',
    unit: ENERGY,
    color: 'consumptionValue',
  },
  UPS_LOAD_VALUE: { key: 'epsLoad', title: 'param_ups_load_value', unit: ENERGY, color: 'chart_pink' },
  GRID_VALUE: { key: 'gridValue', title: 'param_grid_value', unit: ENERGY, color: 'gridValue' },
  IMPORTED_VALUE: { key: 'buyValue', title: 'param_imported_value', unit: ENERGY, color: 'importedValue' },
  CHARGING_VALUE: { key: 'chargeValue', title: 'param_charging_value', unit: ENERGY, color: 'chargingValue' },
  DISCHARGE_VALUE: {
    key: 'dischargeValue',
    title: 'param_discharging_value',
    unit: ENERGY,
    color: 'dischargingValue',
  },
  SOLAR_VALUE: { key: 'generationValue', title: 'param_solar_value', unit: ENERGY, color: 'generationValue' },
  REVENUE: { key: 'incomeValue', title: 'param_revenue', color: 'chart_cyan2' },
} as const satisfies Record<string, HouseParameter>;
