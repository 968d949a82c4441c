import { i18nt, type TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { isSame, type JsonRecord, toList, toNumber, toRecord } from '@/core/values/json';
import { UnitType, unitConvert, type ValueBean } from '@/core/values/units';
import type { PeriodKey } from './api';
import { PERIOD_SUM_TITLES } from './houseChartTransforms';
import { isMissing } from './readRows';

/** Forms in which the service analyses a house. `value` is the service's name for each. */
export const HousePowerAnalysisType = {
  SENSERGY: { key: 'sensergy', value: 'v-senergy' },
  SOFAR: { key: 'sofar', value: 'v-sofar' },
  COMMON: { key: 'common', value: undefined },
} as const;
export type HousePowerAnalysisType = (typeof HousePowerAnalysisType)[keyof typeof HousePowerAnalysisType];

interface PartRule {
  title: TextKey;
  color: ColorName;
  /** The total that this amount is a part of. */
  whole: 'genValue' | 'useValue';
  amount: string;
  /** Field of the percentage, or a function that calculates it. */
  share: string | ((answer: JsonRecord) => number);
  /** Name under which the service reports that there is no result. */
  result?: string;
}

/** Calculates one of two shares that add up to 100. One of the two fractions is enough. */
const shareOf = (first: string, second: string, isFirst: boolean) => (answer: JsonRecord) => {
  const [one, two] = [answer[first], answer[second]];
  // Round before cutting: 0.57 * 100 is slightly less than 57.
  const cut = (fraction: unknown) =>
    Math.min(100, Math.floor(Number(((toNumber(fraction) ?? 0) * 100).toFixed(6))));
  if (isMissing(one)) return isFirst || isMissing(two) ? 0 : cut(two);
  if (isFirst) return cut(one);
  return isMissing(two) ? 0 : 100 - cut(one);
};

/** Solar power that the house uses itself belongs to both totals and has one colour in both. */
const COMMON_PARTS = {
  TO_CONSUMPTION: {
    title: 'report_analysis_data8',
    color: 'generationValue',
    whole: 'genValue',
    amount: 'gvForUse',
    share: 'gvForUseRatio',
    result: 'useValue',
  },
  TO_GRID: {
    title: 'report_analysis_data9',
    color: 'gridValue',
    whole: 'genValue',
    amount: 'gvForGrid',
    share: 'gvForGridRatio',
    result: 'gridValue',
  },
  TO_CHARGE: {
    title: 'report_analysis_data10',
    color: 'chargingValue',
    whole: 'genValue',
    amount: 'gvForCharge',
    share: 'gvForChargeRatio',
    result: 'chargeValue',
  },
  FROM_SOLAR: {
    title: 'report_analysis_data11',
    color: 'generationValue',
    whole: 'useValue',
    amount: 'uvFromGen',
    share: 'uvFromGenRatio',
    result: 'genValue',
  },
  FROM_BUY: {
    title: 'report_analysis_data12',
    color: 'importedValue',
    whole: 'useValue',
    amount: 'uvFromBuy',
    share: 'uvFromBuyRatio',
    result: 'buyValue',
  },
  FROM_DISCHARGE: {
    title: 'report_analysis_data13',
    color: 'dischargingValue',
    whole: 'useValue',
    amount: 'uvFromDischarge',
    share: 'uvFromDischargeRatio',
    result: 'dischargeValue',
  },
} satisfies Record<string, PartRule>;

const BRAND_PARTS = {
  HOUSEHOLD_CONSUMED: {
    title: 'param_household_consumed',
    color: 'generationValue',
    whole: 'genValue',
    amount: 'selfGenAndUseValue',
    share: shareOf('selfGenAndUseValueRatio', 'gridValueRatio', true),
  },
  TO_GRID: {
    ...COMMON_PARTS.TO_GRID,
    amount: 'gridValue',
    share: shareOf('selfGenAndUseValueRatio', 'gridValueRatio', false),
  },
  SELF_SUFFICIENT: {
    title: 'param_self_sufficient',
    color: 'generationValue',
    whole: 'useValue',
    amount: 'selfSufficiencyValue',
    share: shareOf('selfSufficiencyValueRatio', 'buyValueRatio', true),
  },
  FROM_BUY: {
    ...COMMON_PARTS.FROM_BUY,
    amount: 'buyValue',
    share: shareOf('selfSufficiencyValueRatio', 'buyValueRatio', false),
  },
} satisfies Record<string, PartRule>;

export type PowerPartKey = keyof typeof COMMON_PARTS | keyof typeof BRAND_PARTS;
export interface PowerPart {
  key: PowerPartKey;
  title: string;
  color: ColorName;
  value: ValueBean;
  /** Null while unknown. */
  percent: number | null;
}
export interface HousePowerAnalysisRecord {
  type: HousePowerAnalysisType;
  periodKey: PeriodKey;
  /** Undefined if the service sends none. */
  production?: { title: string; value: ValueBean };
  consumption?: { title: string; value: ValueBean };
  /** Contains only parts with a result. */
  parts: Partial<Record<PowerPartKey, PowerPart>>;
}

const toEnergy = (value: unknown) => unitConvert({ value: toNumber(value), type: UnitType.ENERGY });

export function transformHousePowerAnalysisData(
  answer: unknown,
  type: HousePowerAnalysisType,
  periodKey: PeriodKey,
): HousePowerAnalysisRecord {
  const row = toRecord(answer);
  const withoutResult = toList(row['noResultValueList']);
  const isAnalysed = isSame(row['analysisResult'], 1);
  const isCommon = type.key === HousePowerAnalysisType.COMMON.key;
  const rules: Partial<Record<PowerPartKey, PartRule>> = isCommon ? COMMON_PARTS : BRAND_PARTS;

  const parts = Object.entries(rules).flatMap(([name, rule]) => {
    const { title, color, whole, amount, share, result } = rule;
    const hasResult = isAnalysed && !isMissing(row[whole]) && !withoutResult.includes(result);
    // The brands' forms may have a share without an amount.
    if (!hasResult || (isCommon && isMissing(row[amount]))) return [];
    const key = name as PowerPartKey;
    const percent = typeof share === 'string' ? (toNumber(row[share]) ?? 0) : share(row);
    return [[key, { key, title: i18nt(title), color, value: toEnergy(row[amount]), percent }]];
  });
  const [production, consumption] = PERIOD_SUM_TITLES[periodKey];
  const toSum = (title: TextKey, value: unknown) =>
    isMissing(value) ? undefined : { title: i18nt(title), value: toEnergy(value) };
  return {
    type,
    periodKey,
    production: toSum(production, row['genValue']),
    consumption: toSum(consumption, row['useValue']),
    parts: Object.fromEntries(parts),
  };
}
