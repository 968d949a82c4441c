import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import type { JsonRecord } from '@/core/values/json';
import { type UnitLadder, UnitType } from '@/core/values/units';
import type { HouseRealtimeInfo } from './model';

export interface HouseChartParameter {
  key: string;
  /** Home shows the day's title. */
  periodTitle?: { DAY: TextKey } & Partial<Record<'WEEK' | 'MONTH' | 'YEAR' | 'TOTAL', TextKey>>;
  /** Field of the value in a live record. */
  rtApiKey?: keyof HouseRealtimeInfo;
  chartColor?: ColorName;
  unit?: UnitLadder;

  // ---- Read by nothing yet ----

  title?: TextKey;
  /** Field of the value in the statistics of a period. */
  chartApiKey?: string;
  /** Colour of its bar in the power analysis. */
  progressColor?: ColorName;
  chartIcon?: string;
  /** Calculates the value if the statistics have no field for it. */
  parser?(statistics: JsonRecord): number | null;
}

/** Builds a table of parameters. The name of each row is also its key. */
export const rows = <Name extends string, Row, Parameter extends Omit<HouseChartParameter, 'key'>>(
  table: Record<Name, Row>,
  toParameter: (row: Row, key: string) => Parameter,
) =>
  Object.fromEntries(
    Object.entries<Row>(table).map(([key, row]) => [key, { key, ...toParameter(row, key) }]),
  ) as Record<Name, HouseChartParameter & Parameter>;

type Power = [title: TextKey, field: keyof HouseRealtimeInfo, color: ColorName, unit?: UnitLadder];
const powers = rows(
  {
    SOLAR_POWER: ['param_solar_power', 'generationPower', 'generationPower'],
    GENERATION_POWER: ['param_gen_power', 'dynamoGenPower', 'status_primary'],
    CONSUMPTION_POWER: ['param_consumption_power', 'usePower', 'consumptionPower'],
    CHARGING_POWER: ['param_charging_power', 'chargePower', 'chargingPower'],
    DISCHARGE_POWER: ['param_discharging_power', 'dischargePower', 'dischargingPower'],
    IMPORTED_POWER: ['param_imported_power', 'buyPower', 'importedPower'],
    GRID_POWER: ['param_grid_power', 'gridPower', 'gridPower'],

    // ---- Called by nothing yet ----

    UPS_LOAD_POWER: ['param_ups_load_power', 'upsPower', 'dischargingPower'],
    WIRE_POWER: ['param_wire_power', 'wirePower', 'gridPower'],
    BATTERY_POWER: ['param_battery_power', 'batteryPower', 'gridPower'],
    BATTERY_SOC: ['param_soc', 'batterySoc', 'generationPower', UnitType.PERCENT],
  },
  ([title, field, chartColor, unit = UnitType.POWER]: Power) => ({
    title,
    periodTitle: { DAY: title },
    rtApiKey: field,
    chartApiKey: field,
    chartColor,
    unit,
  }),
);

/** The text keys spell it "geneartion". */
type Word = 'geneartion' | 'consumption' | 'charging' | 'discharging' | 'imported' | 'grid';
type Name = 'generation' | 'gen' | 'ups_load' | Exclude<Word, 'geneartion'>;
type Energy = [
  name: Name,
  nameInPeriod: Word,
  field: keyof HouseRealtimeInfo,
  color: ColorName,
  icon: string,
];
const energies = rows(
  {
    SOLAR_VALUE: ['generation', 'geneartion', 'generationValue', 'generationValue', 'rifadianliang'],
    CONSUMPTION_VALUE: ['consumption', 'consumption', 'useValue', 'consumptionValue', 'riyongdianliang1'],
    CHARGING_VALUE: ['charging', 'charging', 'chargeValue', 'chargingValue', 'icon'],
    DISCHARGE_VALUE: ['discharging', 'discharging', 'dischargeValue', 'dischargingValue', 'rifangdianliang'],
    IMPORTED_VALUE: ['imported', 'imported', 'buyValue', 'importedValue', 'rigoudianliang'],
    GRID_VALUE: ['grid', 'grid', 'gridValue', 'gridValue', 'ribingwangliang'],

    // ---- Called by nothing yet ----

    // Titled as the generator's, but it reads the panels' field. The generator's own sum is `dynamoGen`.
    GENERATION_VALUE: ['gen', 'geneartion', 'generationValue', 'generationValue', 'rifadianliang'],
    UPS_LOAD_VALUE: ['ups_load', 'geneartion', 'generationValue', 'generationValue', 'rifadianliang'],
  },
  ([name, word, field, chartColor, chartIcon]: Energy) => ({
    title: `param_${name}_value`,
    periodTitle: {
      DAY: `param_day_${word}_value`,
      WEEK: `param_week_${word}_value`,
      MONTH: `param_month_${word}_value`,
      YEAR: `param_year_${word}_value`,
      TOTAL: `param_total_${word}_value`,
    },
    rtApiKey: field,
    chartApiKey: field,
    chartColor,
    unit: UnitType.ENERGY,
    chartIcon,
  }),
);

/** Names, fields and colours of what Home shows. Which sums a house has is in `features/home/dailySums.ts`. */
export const LiveParameterType = {
  ...powers,
  ...energies,
  REVENUE_VALUE: {
    key: 'REVENUE_VALUE',
    // No text exists for this key. Screens use the day's title.
    title: 'param_income_value' as TextKey,
    periodTitle: { DAY: 'param_day_income_value' },
    rtApiKey: 'incomeValue',
    chartApiKey: 'incomeValue',
    chartColor: 'incomeValue',
    unit: UnitType.CURRENCY,
    chartIcon: 'profit',
  },
} satisfies Record<string, HouseChartParameter>;
