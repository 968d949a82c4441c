// Sums and ratios of a house in a period.

import { PeriodType } from '@/config/enums';
import { findText } from '@/core/i18n';
import { parseDate, type TimeValue, type ZoneName } from '@/core/values/dates';
import { type JsonRecord, toText } from '@/core/values/json';
import { type ConvertibleType, convert, type ValueBean, VarType } from '@/core/values/units';

export interface PlantStatisticsDataType {
  title: string;
  key: string;
  unit: ConvertibleType;
  /** Whether the value is shown while the day is not over. */
  isLastDayShown: boolean;
}
type Row = [key: string, title: string, unit: ConvertibleType];

const { ENERGY, HOUR, IRRADIATE, PERCENT } = VarType;
/** Ratios that need the whole day. */
const LATE = ['pr', 'cpr', 'theoreticalGeneration'];
const list = (rows: Row[]) => (): PlantStatisticsDataType[] =>
  rows.map(([key, title, unit]) => ({
    title: findText(title) ?? title,
    key,
    unit,
    isLastDayShown: !LATE.includes(key),
  }));

export const listPlantDayStatisticsDataType = list([
  ['generationValue', 'param_day_generation_value', ENERGY],
  ['fullPowerHoursDay', 'businessKey_121_1_1', HOUR],
  ['irradiate', 'businessKey_121_1_3', IRRADIATE],
  ['pr', 'businessKey_121_1_141', PERCENT],
  ['cpr', 'l130', PERCENT],
  ['theoreticalGeneration', 'l68', ENERGY],
]);
export const listPlantMonthStatisticsDataType = list([
  ['generationValue', 'businessKey_121_1_182', ENERGY],
  ['fullPowerHoursDay', 'businessKey_121_1_183', HOUR],
  ['irradiate', 'businessKey_121_1_186', IRRADIATE],
  ['theoreticalGeneration', 'l68', ENERGY],
  ['pr', 'businessKey_121_1_187', PERCENT],
  ['cpr', 'l130', PERCENT],
]);
export const listPlantYearStatisticsDataType = list([
  ['generationValue', 'param_year_generation_value', ENERGY],
  ['fullPowerHoursDay', 'businessKey_121_1_223', HOUR],
  ['irradiate', 'businessKey_121_1_226', IRRADIATE],
  ['pr', 'businessKey_121_1_227', PERCENT],
  ['theoreticalGeneration', 'l69', ENERGY],
]);
export const listPlantTotalStatisticsDataType = list([
  ['generationValue', 'effect_plantDetail_151_1_6', ENERGY],
  ['fullPowerHoursDay', 'businessKey_121_1_69', HOUR],
  ['irradiate', 'businessKey_121_1_72', IRRADIATE],
  ['pr', 'businessKey_121_1_73', PERCENT],
  ['theoreticalGeneration', 'l132', ENERGY],
]);

const LISTS: Partial<Record<PeriodType['key'], () => PlantStatisticsDataType[]>> = {
  DAY: listPlantDayStatisticsDataType,
  MONTH: listPlantMonthStatisticsDataType,
  YEAR: listPlantYearStatisticsDataType,
  TOTAL: listPlantTotalStatisticsDataType,
};

export function buildPlantChartStatisticsDataList({
  statisticData,
  periodType,
  maxDate,
  timezone,
}: {
  statisticData?: JsonRecord | null;
  periodType: PeriodType;
  maxDate: TimeValue;
  timezone?: ZoneName;
}): { title: string; value: ValueBean }[] {
  if (!statisticData) return [];
  const lastDay = periodType.key === PeriodType.Day.key ? parseDate(maxDate, timezone, 'YYYYMMDD') : '';
  const isOver = lastDay !== toText(statisticData['acceptDay']);
  return (LISTS[periodType.key]?.() ?? [])
    .filter(({ isLastDayShown }) => isLastDayShown || isOver)
    .map(({ title, key, unit }) => ({ title, value: convert(toText(statisticData[key]), unit) }));
}
