import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { type JsonRecord, toNumber } from '@/core/values/json';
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
const rows = <Name extends string, Row, Parameter extends Omit<HouseChartParameter, 'key'>>(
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

// ---- Called by nothing yet ----

/** A percentage of `whole`. It is null if the whole is missing; missing shares count as 0. */
type Derived = [
  title: TextKey,
  chartColor: ColorName,
  progressColor: ColorName,
  whole: string,
  shares: string[],
];
const toDerived = ([title, chartColor, progressColor, whole, shares]: Derived, key: string) => ({
  title,
  chartApiKey: key,
  chartColor,
  progressColor,
  unit: UnitType.ENERGY,
  parser(statistics: JsonRecord) {
    const value = toNumber(statistics[whole]);
    if (value === null) return null;
    return shares.reduce((sum, share) => sum + value * (toNumber(statistics[share]) ?? 0) * 0.01, 0);
  },
});
const derived = rows(
  {
    HOUSEHOLD_CONSUMED: [
      'param_household_consumed',
      'householdConsumed',
      'toConsumption',
      'generationValue',
      ['chargeRatio', 'generationRatio'],
    ],
    TO_GRID: ['report_analysis_data9', 'toGrid', 'toGrid', 'generationValue', ['gridRatio']],
    SELF_SUFFICIENT: [
      'param_self_sufficient',
      'selfSufficient',
      'fromSolar',
      'useValue',
      ['useRatio', 'useDischargeRatio'],
    ],
  },
  toDerived,
);
const bought: Derived = ['report_analysis_data12', 'fromBuy', 'fromBuy', 'useValue', ['buyRatio']];

const analysed = rows(
  {
    TO_CHARGE: ['report_analysis_data10', 'toCharge'],
    FROM_DISCHARGE: ['report_analysis_data13', 'fromDischarge'],
    TO_CONSUMPTION: ['report_analysis_data8', 'toConsumption'],
    FROM_SOLAR: ['report_analysis_data11', 'fromSolar'],
  },
  ([title, color]: [title: TextKey, color: ColorName]) => ({
    title,
    chartColor: color,
    progressColor: color,
    unit: UnitType.ENERGY,
  }),
);

const states = rows(
  { WIRE_STATE: 'wireStatus', BATTERY_STATE: 'batteryStatus' },
  (rtApiKey: keyof HouseRealtimeInfo) => ({
    rtApiKey,
  }),
);

/** All energy values of a house. The charts have their own in `charts/houseParameters.ts`. */
export const HouseChartParameterType = {
  ...LiveParameterType,
  ...derived,
  /** The only row whose key differs from its name. */
  FROM_IMPORTED: { key: 'FROM_BUY', ...toDerived(bought, 'FROM_BUY') },
  ...analysed,
  ...states,
} satisfies Record<string, HouseChartParameter>;
