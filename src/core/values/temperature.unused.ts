import { AppConfig } from '@/config/AppConfig';
import { StorageKeys } from '@/config/StorageKeys';
import { i18nt } from '../i18n';
import { readStored, StorageUtil } from '../storage';
import { toRecord, toText } from './json';
import { convertTempByTempUnit, type Temperature, TempUnit } from './temperature';

// Temperatures on screens are converted by `temperatureUnitConvert` in `units.ts`.

const rowBy =
  <Field extends keyof TempUnit>(field: Field) =>
  (value?: TempUnit[Field] | string | number | null): TempUnit =>
    String(value) === String(TempUnit.F[field]) ? TempUnit.F : TempUnit.C;

export const getTempUnitList = (): TempUnit[] => [TempUnit.C, TempUnit.F];
export const parseTempUnitByKey = rowBy('key');
export const parseTempUnitByValue = rowBy('value');
export const parseTempUnitByUnit = rowBy('unit');

export const getTempUnitTitle = (row: TempUnit | null = TempUnit.C): string =>
  row ? i18nt(row.title) : AppConfig.NO_DATA_SHOW;
export const parseTempUnitTitleByKey = (key?: string | number) => getTempUnitTitle(parseTempUnitByKey(key));
export const parseTempUnitTitleByValue = (value?: string) => getTempUnitTitle(parseTempUnitByValue(value));
export const parseTempUnitTitleByUnit = (unit?: string) => getTempUnitTitle(parseTempUnitByUnit(unit));

export function convertTempByTempUnitWithUnit(
  celsius: Temperature,
  row: TempUnit = TempUnit.C,
  decimals?: number,
): string {
  const shown = convertTempByTempUnit(celsius, row, decimals);
  return typeof shown === 'number' ? `${shown}${row.unit}` : shown;
}

export const getTempUnitFromLocal = (): Promise<TempUnit> =>
  readStored(StorageKeys.TEMP_UNIT, (stored) => parseTempUnitByKey(toText(toRecord(stored)['key'])));
export const saveTempUnit2Local = (key?: string | number): Promise<void> =>
  StorageUtil.saveDataAsync(StorageKeys.TEMP_UNIT, parseTempUnitByKey(key));

export const convertTemp = async (celsius: Temperature, decimals?: number) =>
  convertTempByTempUnit(celsius, await getTempUnitFromLocal(), decimals);
export const convertTempWithUnit = async (celsius: Temperature, decimals?: number) =>
  convertTempByTempUnitWithUnit(celsius, await getTempUnitFromLocal(), decimals);
