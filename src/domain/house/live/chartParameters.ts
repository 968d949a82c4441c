import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { type UnitLadder, UnitType } from '@/core/values/units';
import type { HouseRealtimeInfo } from './model';

export interface LiveParameter {
  key: string;
  /** Name of the value; that of a sum says that it is the day's. */
  dayTitle: TextKey;
  /** Field of the value in a live record. */
  rtApiKey: keyof HouseRealtimeInfo;
  chartColor: ColorName;
  unit: UnitLadder;
}

type Row = [dayTitle: TextKey, field: keyof HouseRealtimeInfo, color: ColorName];
const rows = <Name extends string>(unit: UnitLadder, table: Record<Name, Row>) =>
  Object.fromEntries(
    Object.entries<Row>(table).map(([key, [dayTitle, rtApiKey, chartColor]]) => [
      key,
      { key, dayTitle, rtApiKey, chartColor, unit },
    ]),
  ) as Record<Name, LiveParameter>;

/** Names, fields and colours of what Home shows. Which sums a house has is in `features/home/dailySums.ts`. */
export const LiveParameterType = {
  ...rows(UnitType.POWER, {
    SOLAR_POWER: ['param_solar_power', 'generationPower', 'generationPower'],
    GENERATION_POWER: ['param_gen_power', 'dynamoGenPower', 'status_primary'],
    CONSUMPTION_POWER: ['param_consumption_power', 'usePower', 'consumptionPower'],
    CHARGING_POWER: ['param_charging_power', 'chargePower', 'chargingPower'],
    DISCHARGE_POWER: ['param_discharging_power', 'dischargePower', 'dischargingPower'],
    IMPORTED_POWER: ['param_imported_power', 'buyPower', 'importedPower'],
    GRID_POWER: ['param_grid_power', 'gridPower', 'gridPower'],
  }),
  ...rows(UnitType.ENERGY, {
    SOLAR_VALUE: ['param_day_geneartion_value', 'generationValue', 'generationValue'],
    CONSUMPTION_VALUE: ['param_day_consumption_value', 'useValue', 'consumptionValue'],
    CHARGING_VALUE: ['param_day_charging_value', 'chargeValue', 'chargingValue'],
    DISCHARGE_VALUE: ['param_day_discharging_value', 'dischargeValue', 'dischargingValue'],
    IMPORTED_VALUE: ['param_day_imported_value', 'buyValue', 'importedValue'],
    GRID_VALUE: ['param_day_grid_value', 'gridValue', 'gridValue'],
  }),
  ...rows(UnitType.CURRENCY, { REVENUE_VALUE: ['param_day_income_value', 'incomeValue', 'incomeValue'] }),
};
