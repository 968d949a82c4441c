import {
  type ConvertibleType,
  convert,
  type MathConfig,
  type RawValue,
  RoundingMode,
  type ValueBean,
} from './units';

interface ConvertOptions {
  value: RawValue;
  varType: ConvertibleType;
  unit?: string;
  mathConfig?: MathConfig;
}
export const convert_2 = ({ value, varType, unit, mathConfig }: ConvertOptions): ValueBean =>
  convert(value, varType, unit, mathConfig);

export const convert_halfup = (
  value: RawValue,
  varType: ConvertibleType,
  unit?: string,
  mathConfig?: MathConfig,
): ValueBean => convert(value, varType, unit, { ...mathConfig, roundingMode: RoundingMode.HALF_UP });
