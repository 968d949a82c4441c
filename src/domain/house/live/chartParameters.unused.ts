import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import type { JsonRecord } from '@/core/values/json';
import { toNumber } from '@/core/values/json';
import { type UnitLadder, UnitType } from '@/core/values/units';
import { type LiveParameter, LiveParameterType } from './chartParameters';
import type { HouseRealtimeInfo } from './model';

interface HouseChartParameter {
  key: string;
  title?: TextKey;
  periodTitle?: { DAY: TextKey } & Partial<Record<'WEEK' | 'MONTH' | 'YEAR' | 'TOTAL', TextKey>>;
  /** Field of the value in a live record. */
  rtApiKey?: keyof HouseRealtimeInfo;
  /** Field of the value in the statistics of a period. */
  chartApiKey?: string;
  chartColor?: ColorName;
  /** Colour of its bar in the power analysis. */
  progressColor?: ColorName;
  chartIcon?: string;
  unit?: UnitLadder;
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

type Live = Omit<LiveParameter, 'key' | 'dayTitle'>;
const toLive = ({ rtApiKey, chartColor, unit }: Live) => ({
  rtApiKey,
  chartApiKey: rtApiKey,
  chartColor,
  unit,
});

const { SOLAR_POWER, GENERATION_POWER, CONSUMPTION_POWER, CHARGING_POWER, DISCHARGE_POWER } =
  LiveParameterType;
const { IMPORTED_POWER, GRID_POWER, REVENUE_VALUE, ...sums } = LiveParameterType;
const power = (dayTitle: TextKey, rtApiKey: keyof HouseRealtimeInfo, chartColor: ColorName) => ({
  dayTitle,
  rtApiKey,
  chartColor,
  unit: UnitType.POWER,
});
const powers = rows(
  {
    SOLAR_POWER,
    GENERATION_POWER,
    CONSUMPTION_POWER,
    CHARGING_POWER,
    DISCHARGE_POWER,
    IMPORTED_POWER,
    GRID_POWER,
    UPS_LOAD_POWER: power('param_ups_load_power', 'upsPower', 'dischargingPower'),
    WIRE_POWER: power('param_wire_power', 'wirePower', 'gridPower'),
    BATTERY_POWER: power('param_battery_power', 'batteryPower', 'gridPower'),
    BATTERY_SOC: { ...power('param_soc', 'batterySoc', 'generationPower'), unit: UnitType.PERCENT },
  },
  ({ dayTitle, ...live }: Omit<LiveParameter, 'key'>) => ({
    title: dayTitle,
    periodTitle: { DAY: dayTitle },
    ...toLive(live),
  }),
);

/** The text keys spell it "geneartion". */
type Word = 'geneartion' | 'consumption' | 'charging' | 'discharging' | 'imported' | 'grid';
type Name = 'generation' | 'gen' | 'ups_load' | Exclude<Word, 'geneartion'>;
type Energy = [name: Name, nameInPeriod: Word, live: Live, icon: string];
const energies = rows(
  {
    SOLAR_VALUE: ['generation', 'geneartion', sums.SOLAR_VALUE, 'rifadianliang'],
    CONSUMPTION_VALUE: ['consumption', 'consumption', sums.CONSUMPTION_VALUE, 'riyongdianliang1'],
    CHARGING_VALUE: ['charging', 'charging', sums.CHARGING_VALUE, 'icon'],
    DISCHARGE_VALUE: ['discharging', 'discharging', sums.DISCHARGE_VALUE, 'rifangdianliang'],
    IMPORTED_VALUE: ['imported', 'imported', sums.IMPORTED_VALUE, 'rigoudianliang'],
    GRID_VALUE: ['grid', 'grid', sums.GRID_VALUE, 'ribingwangliang'],
    // Titled as the generator's, but it reads the panels' field. The generator's own sum is `dynamoGen`.
    GENERATION_VALUE: ['gen', 'geneartion', sums.SOLAR_VALUE, 'rifadianliang'],
    UPS_LOAD_VALUE: ['ups_load', 'geneartion', sums.SOLAR_VALUE, 'rifadianliang'],
  },
  ([name, word, live, chartIcon]: Energy) => ({
    title: `param_${name}_value`,
    periodTitle: {
      DAY: `param_day_${word}_value`,
      WEEK: `param_week_${word}_value`,
      MONTH: `param_month_${word}_value`,
      YEAR: `param_year_${word}_value`,
      TOTAL: `param_total_${word}_value`,
    },
    ...toLive(live),
    chartIcon,
  }),
);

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
  ...powers,
  ...energies,
  REVENUE_VALUE: {
    key: 'REVENUE_VALUE',
    // No text exists for this key. Screens use the day's title.
    title: 'param_income_value' as TextKey,
    periodTitle: { DAY: REVENUE_VALUE.dayTitle },
    ...toLive(REVENUE_VALUE),
    chartIcon: 'profit',
  },
  ...derived,
  /** The only row whose key differs from its name. */
  FROM_IMPORTED: { key: 'FROM_BUY', ...toDerived(bought, 'FROM_BUY') },
  ...analysed,
  ...states,
} satisfies Record<string, HouseChartParameter>;
