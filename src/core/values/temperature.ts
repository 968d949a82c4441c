import { AppConfig } from '@/config/AppConfig';
import { TemperatureUnitType } from '@/config/enums';
import { convert2F, format, RoundingMode } from './units';

/** The same rows as in the settings. */
export const TempUnit = TemperatureUnitType;
export type TempUnit = TemperatureUnitType;
export type Temperature = string | number | null | undefined;

/** Converts a temperature in °C to the unit of the row. "--" if it is missing. */
export function convertTempByTempUnit(
  celsius: Temperature,
  row: TempUnit = TempUnit.C,
  decimals: number = AppConfig.DECIMAL_PLACES.TEMP,
): number | string {
  const text =
    row.key === TempUnit.F.key
      ? convert2F(celsius, decimals)
      : format({ value: celsius, scale: decimals, roundingMode: RoundingMode.HALF_UP });
  return text === AppConfig.NO_DATA_SHOW ? text : Number(text);
}
