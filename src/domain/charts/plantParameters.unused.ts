// Values that charts of a whole house could draw. Today `houseParameters.ts` decides.

import { findText } from '@/core/i18n';
import { VarType } from '@/core/values/units';

/** A value that charts of a whole house can show. */
export interface PlantChartParameter {
  title: string;
  /** Field in the service's records. */
  key: string;
  /** Undefined for weather icons. */
  unit?: VarType;
  isDefault: boolean;
  isSelected: boolean;
  isWeather: boolean;
}

/**
 * Kinds of houses. Each one shows everything that the previous one does, and more. Other kinds have no such
 * charts.
 */
const KINDS = ['DISTRIBUTED_FULLY', 'EXCESS', 'BATTERY_BACKUP'];
const [ALL, OWN_USE, BATTERY] = [0, 1, 2];

/** Field, title, unit, and the first kind of house that has it. */
type Row = [key: string, title: string, unit: VarType | undefined, from: number];

const { POWER, ENERGY, HOUR, IRRADIATE, IRRADIATEINTENSITY, PERCENT, TEMP } = VarType;

const DAY: Row[] = [
  ['generationPower', 'l9', POWER, ALL],
  ['weatherPicName', 'l128', undefined, ALL],
  ['usePower', 'l52', POWER, OWN_USE],
  ['wirePower', 'l50', POWER, OWN_USE],
  ['gridPower', 'l122', POWER, OWN_USE],
  ['buyPower', 'l123', POWER, OWN_USE],
  ['batteryPower', 'l51', POWER, BATTERY],
  ['chargePower', 'l92', POWER, BATTERY],
  ['dischargePower', 'l93', POWER, BATTERY],
  ['batterySoc', 'l83', POWER, BATTERY],
  ['irradiateIntensity', 'l63', IRRADIATEINTENSITY, ALL],
  ['temperature', 'l127', TEMP, ALL],
];
const MONTH: Row[] = [
  ['generationValue', 'all50', ENERGY, ALL],
  ['weatherPicName', 'm65', undefined, ALL],
  ['fullPowerHours', 'l12', HOUR, ALL],
  ['useValue', 'l53', ENERGY, OWN_USE],
  ['gridValue', 'l74', ENERGY, OWN_USE],
  ['buyValue', 'l75', ENERGY, OWN_USE],
  ['chargeValue', 'l84', ENERGY, BATTERY],
  ['dischargeValue', 'l85', ENERGY, BATTERY],
  ['irradiate', 'l64', IRRADIATE, ALL],
  ['pr', 'l125', PERCENT, ALL],
  ['cpr', 'l130', PERCENT, ALL],
  ['theoreticalGeneration', 'l68', ENERGY, ALL],
  ['', 'l124', TEMP, ALL],
];
const YEAR: Row[] = [
  ['generationValue', 'all51', ENERGY, ALL],
  ['fullPowerHours', 'm48', HOUR, ALL],
  ['useValue', 'l54', ENERGY, OWN_USE],
  ['gridValue', 'l76', ENERGY, OWN_USE],
  ['buyValue', 'l77', ENERGY, OWN_USE],
  ['chargeValue', 'l86', ENERGY, BATTERY],
  ['dischargeValue', 'l87', ENERGY, BATTERY],
  ['irradiate', 'l65', IRRADIATE, ALL],
  ['pr', 'l129', PERCENT, ALL],
  ['theoreticalGeneration', 'l69', ENERGY, ALL],
];
const TOTAL_TITLES = ['all52', 'm53', 'l55', 'l78', 'l79', 'l88', 'l89', 'l66', 'l126', 'l70'];
const TOTAL = YEAR.map(([key, , unit, from], index): Row => [key, TOTAL_TITLES[index] ?? '', unit, from]);

/** Not selected by default. */
const EXTRAS = ['irradiateIntensity', 'temperature', 'irradiate', 'pr', 'cpr', 'theoreticalGeneration', ''];

const toParameter = ([key, title, unit]: Row, isDefault = !EXTRAS.includes(key)): PlantChartParameter => ({
  title: findText(title) ?? title,
  key,
  unit,
  isDefault,
  isSelected: isDefault,
  isWeather: unit === undefined || unit === TEMP,
});
const listRows = (rows: Row[], gridType: string) =>
  rows.filter(([, , , from]) => KINDS.indexOf(gridType) >= from);

export const listPlantDayParameterType = (
  gridType: string,
  isGenerationOnly = false,
): PlantChartParameter[] =>
  listRows(DAY, gridType).map((row) =>
    toParameter(row, isGenerationOnly ? row[0] === 'generationPower' : undefined),
  );
export const listPlantMonthParameterType = (gridType: string): PlantChartParameter[] =>
  listRows(MONTH, gridType).map((row) => toParameter(row));
export const listPlantYearParameterType = (gridType: string): PlantChartParameter[] =>
  listRows(YEAR, gridType).map((row) => toParameter(row));
export const listPlantTotalParameterType = (gridType: string): PlantChartParameter[] =>
  listRows(TOTAL, gridType).map((row) => toParameter(row));

export const overviewMonthHistoryParameterList = () => [toParameter(MONTH[0]!)];
export const overviewYearHistoryParameterList = () => [toParameter(YEAR[0]!)];
