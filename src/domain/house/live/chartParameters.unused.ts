import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import type { JsonRecord } from '@/core/values/json';
import { toNumber } from '@/core/values/json';
import { UnitType } from '@/core/values/units';
import { type HouseChartParameter, LiveParameterType, rows } from './chartParameters';
import type { HouseRealtimeInfo } from './model';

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
