import Big from 'big.js';
import { AppConfig } from '@/config/AppConfig';
import { DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { checkCurrentLanguageIsChinese, i18nt } from '../i18n';
import { getDecimalPointType, getTemperatureUnit } from '../settings';
import { normalizeNumberSeparator2Comma, parseStringToFloat } from './numbers';

export type RawValue = string | number | null | undefined;

/** A number for display, with its unit. */
export class ValueBean {
  constructor(
    /** Converted and rounded, with "." as decimal separator. */
    readonly value: string | null,
    readonly unit: string,
    readonly isValid = true,
    /** Divisor of the number. */
    readonly scale: number | null = null,
    /** The number as it came. */
    readonly number: RawValue = null,
  ) {}

  getValue(): string | null {
    return this.value;
  }

  getUnit(): string {
    return this.unit;
  }

  getScale(): number | null {
    return this.scale;
  }

  toString(): string | null {
    return this.isValid && this.value ? `${this.value}${this.unit}` : null;
  }
}

/** Away from zero, toward zero, to the nearest. */
export const RoundingMode = { UP: Big.roundUp, DOWN: Big.roundDown, HALF_UP: Big.roundHalfUp } as const;
export type RoundingMode = (typeof RoundingMode)[keyof typeof RoundingMode];

/** Floating-point noise lies below the fifth decimal after the last one shown; it goes before the rounding. */
function round(value: Big, decimals: number, mode: RoundingMode): Big {
  const rounded = value.round(decimals + 5, Big.roundHalfUp).round(decimals, mode);
  return rounded.eq(0) ? new Big(0) : rounded;
}

/** The whole text must be a number, unlike in `parseStringToFloat`. */
function toBig(value: RawValue): Big | null {
  const number = value == null || value === '' ? Number.NaN : Number(value);
  return Number.isFinite(number) ? new Big(number) : null;
}

/** Returns how many times a size can be divided by `step` before it gets smaller than `step`, or the units end. */
function climb(size: number, step: number, units: readonly string[]): number {
  let index = 0;
  while (step > 1 && index < units.length - 1 && size >= step ** (index + 1)) index += 1;
  return index;
}

/** Replaces the point in a number of this module by the user's decimal separator. */
export const showDecimalPoint = (text: string): string =>
  getDecimalPointType() === DecimalPointType.COMMA ? normalizeNumberSeparator2Comma(text) : text;

// ---- Live values: a ladder of units for each kind ----

export interface UnitLadder {
  key?: string;
  unitList?: readonly string[];
  /** Factor between two neighbouring units. */
  scale?: number;
  unitWithLessThanOne?: string;
  scaleWithLessThanOne?: number;
  decimalWithLessThanOne?: number;
}

const single = <K extends string>(key: K, unit: string) => ({ key, unitList: [unit], scale: 1 });

/** Power comes in W, energy in kWh, capacity in Wp. */
export const UnitType = {
  POWER: { key: 'POWER', unitList: ['W', 'kW', 'MW', 'GW', 'TW'], scale: 1000 },
  ENERGY: {
    key: 'ENERGY',
    unitList: ['kWh', 'MWh', 'GWh', 'TWh'],
    scale: 1000,
    unitWithLessThanOne: 'Wh',
    scaleWithLessThanOne: 0.001,
    decimalWithLessThanOne: 0,
  },
  CAPACITY: { key: 'CAPACITY', unitList: ['Wp', 'kWp', 'MWp', 'GWp', 'TWp'], scale: 1000 },
  /** Has no unit: use `temperatureUnitConvert`, which knows the one that people have chosen. */
  TEMP: { key: 'TEMP' },
  PERCENT: single('PERCENT', '%'),
  VOLTAGE: single('VOLTAGE', 'V'),
  ELECTRIC_CURRENT: single('ELECTRIC_CURRENT', 'A'),
  FREQ: single('FREQ', 'Hz'),
  REACTIVE_POWER: single('REACTIVE_POWER', 'Var'),
  APPARENT_POWER: single('APPARENT_POWER', 'VA'),
  DEGREE: single('DEGREE', '°'),
  IRRADIATE: single('IRRADIATE', 'kWh/㎡'),
  CURRENCY: { key: 'CURRENCY', scale: 1 },
} as const satisfies Record<string, UnitLadder>;

interface UnitConvertOptions {
  value: RawValue;
  /** Without it the number is not scaled. */
  type?: UnitLadder;
  /** Unit to use if the ladder has none. */
  defaultUnit?: string;
  decimal?: number;
  roundingMode?: RoundingMode;
  isAlwaysShowUnit?: boolean;
  isConvertLessThanOne?: boolean;
}

export function unitConvert({
  value,
  type = {},
  defaultUnit = '',
  decimal = 2,
  roundingMode = RoundingMode.DOWN,
  isAlwaysShowUnit = false,
  isConvertLessThanOne = true,
}: UnitConvertOptions): ValueBean {
  const number = typeof value === 'number' ? value : parseStringToFloat(value, Number.NaN);
  if (!Number.isFinite(number)) {
    return new ValueBean(AppConfig.NO_DATA_SHOW, isAlwaysShowUnit ? defaultUnit : '', false, 1, value);
  }
  const size = Math.abs(number);
  const show = (unit: string, scale: number, decimals: number) =>
    new ValueBean(
      round(new Big(number).div(scale), decimals, roundingMode).toFixed(),
      unit,
      true,
      scale,
      value,
    );

  const { unitList = [], scale = 1, unitWithLessThanOne = '', scaleWithLessThanOne = 0 } = type;
  const [firstUnit] = unitList;
  if (firstUnit === undefined) return show(defaultUnit, 1, decimal);
  if (type.key === UnitType.POWER.key && size < 1000) return show(firstUnit, 1, size < 1 ? 2 : 0);
  if (isConvertLessThanOne && size < 1 && scaleWithLessThanOne > 0) {
    return show(unitWithLessThanOne, scaleWithLessThanOne, type.decimalWithLessThanOne ?? 0);
  }
  const index = climb(size, scale, unitList);
  // Without decimals 1.5 MWh would read 1 MWh, so on a ladder there are always some.
  return show(unitList[index]!, scale ** index, decimal || 2);
}

interface NumberOptions {
  value: RawValue;
  decimal?: number;
  roundingMode?: RoundingMode;
}

/** Converts a temperature in °C to the user's unit. */
export function temperatureUnitConvert({ value, ...options }: NumberOptions): ValueBean {
  const { key, unit } = getTemperatureUnit();
  const celsius = parseStringToFloat(value, Number.NaN);
  return unitConvert({
    ...options,
    value: key === TemperatureUnitType.F.key && !Number.isNaN(celsius) ? celsius * 1.8 + 32 : value,
    defaultUnit: unit,
    isAlwaysShowUnit: true,
  });
}

interface CurrencyOptions extends NumberOptions {
  currency?: string | null;
  /** Shortens large sums to thousands, or in Chinese to ten thousands. */
  isConvert?: boolean;
}

export function currencyUnitCovert({
  value,
  currency,
  decimal = 2,
  roundingMode = RoundingMode.DOWN,
  isConvert = true,
}: CurrencyOptions): ValueBean {
  const isChineseMoney = checkCurrentLanguageIsChinese() && currency === 'CNY';
  const unit = isChineseMoney ? '元' : (currency ?? '');
  if (!isConvert) {
    return unitConvert({ value, defaultUnit: unit, decimal, roundingMode, isAlwaysShowUnit: true });
  }
  const kind = isChineseMoney ? VarType.CURRENCY_ZH : VarType.CURRENCY_NOT_ZH;
  return convert(value, kind, unit, { fixNumber: decimal, roundmode: roundingMode });
}

// ---- Charts and reports: one divisor for a whole series ----

export const VarType = {
  DEFAULT: 'default',
  ENERGY: 'energy',
  POWER: 'power',
  REACTIVE_POWER: 'reactive_power',
  APPARENT_POWER: 'apparent_power',
  CAPACITY: 'capacity',
  WEIGHT: 'weight',
  ELECTRIC_CURRENT: 'electric_current',
  VOLTAGE: 'voltage',
  FREQ: 'freq',
  TEMP: 'temp',
  TEMP_F: 'temp_f',
  HOUR: 'hour',
  RATIO: 'ratio',
  CURRENCY: 'currency',
  CURRENCY_ZH: 'currency_zh',
  CURRENCY_NOT_ZH: 'currency_not_zh',
  PERCENT: 'percent',
  IRRADIATE: 'irradiate',
  IRRADIATEINTENSITY: 'irradiateIntensity',
  DATE: 'date',
  DEGREE: 'DEGREE',
} as const;
export type VarType = (typeof VarType)[keyof typeof VarType];
/** Money is converted by language, as one of the two other currency kinds. */
export type ConvertibleType = Exclude<VarType, 'currency'>;

export interface MathConfig {
  /** Number of decimals. Without it the result is not rounded. */
  fixNumber?: number | null;
  roundmode?: RoundingMode | null;
  /** These two are for percentages. */
  decimalPlaces?: number;
  roundingMode?: RoundingMode;
}

interface Kind {
  /** The unit beside a missing value. */
  base?: string;
  /**
   * Units from small to large. `step` is the factor between them. Kinds without units separate thousands
   * instead.
   */
  units?: readonly string[];
  step?: number;
  /** Set it if the units are prefixes of the caller's unit. */
  isPrefix?: boolean;
}

const thousands = (unit: string): Kind => ({ base: unit, units: [unit, `k${unit}`, `M${unit}`, `G${unit}`] });
const always = (unit: string): Kind => ({ base: unit, units: [unit] });

const KINDS: Record<ConvertibleType, Kind> = {
  default: {},
  energy: { base: 'Wh', units: ['kWh', 'MWh', 'GWh'] },
  power: thousands('W'),
  reactive_power: thousands('Var'),
  apparent_power: thousands('VA'),
  capacity: { base: 'Wp', units: ['kWp', 'MWp', 'GWp'] },
  weight: {},
  electric_current: thousands('A'),
  voltage: thousands('V'),
  freq: thousands('Hz'),
  temp: always('℃'),
  temp_f: always('℉'),
  hour: { base: 'h' },
  ratio: always('%'),
  currency_zh: { units: ['', '万', '亿'], step: 10_000, isPrefix: true },
  currency_not_zh: { units: ['', 'K', 'M', 'G'], isPrefix: true },
  percent: {},
  irradiate: { base: 'Wh/m²', units: ['kWh/m²', 'MWh/m²', 'GWh/m²'] },
  irradiateIntensity: thousands('W/m²'),
  date: {},
  DEGREE: always('°'),
};

/** `unit` is the currency, or the unit of the default kind. */
export function convert(
  value: RawValue,
  varType: ConvertibleType,
  unit = '',
  mathConfig: MathConfig = { fixNumber: 2, roundmode: RoundingMode.DOWN },
): ValueBean {
  const { base = '', units, step = 1000, isPrefix } = KINDS[varType];
  if (varType === VarType.DATE && value != null && value !== AppConfig.NO_DATA_SHOW) {
    return new ValueBean(String(value), '', true, 1, value);
  }
  const number = toBig(value);
  if (!number) return new ValueBean(null, base, false);

  if (units) {
    const index = climb(number.abs().toNumber(), step, units);
    const scale = step ** index;
    const { fixNumber, roundmode } = mathConfig;
    const quotient = number.div(scale);
    const shown =
      fixNumber == null ? quotient : round(quotient, fixNumber, roundmode ?? RoundingMode.HALF_UP);
    return new ValueBean(shown.toFixed(), `${units[index]}${isPrefix ? unit : ''}`, true, scale, value);
  }

  const grouped = (decimals: number, mode: RoundingMode, ownUnit: string) =>
    new ValueBean(group(number, decimals, mode), ownUnit, true, 1, value);
  switch (varType) {
    case VarType.PERCENT:
      return grouped(mathConfig.decimalPlaces ?? 0, mathConfig.roundingMode ?? RoundingMode.DOWN, '%');
    case VarType.WEIGHT:
      return grouped(2, RoundingMode.DOWN, i18nt('unit_ton'));
    default:
      return grouped(2, RoundingMode.DOWN, base || unit);
  }
}

// ---- Plain numbers ----

/** Writes a number with all decimals and separated thousands: 1,234.50. */
function group(value: Big, decimals: number, mode: RoundingMode): string {
  const [whole = '', fraction] = round(value, decimals, mode).toFixed(decimals).split('.');
  const thousandsApart = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction ? `${thousandsApart}.${fraction}` : thousandsApart;
}

interface FormatOptions {
  value: RawValue;
  /** Number of decimals, including trailing zeros. */
  scale?: number;
  roundingMode?: RoundingMode;
}
export function format({ value, scale = 2, roundingMode = RoundingMode.DOWN }: FormatOptions): string {
  const number = toBig(value);
  return number ? round(number, scale, roundingMode).toFixed(scale) : AppConfig.NO_DATA_SHOW;
}

/** Converts a temperature in °C to a text in °F. */
export function convert2F(value: RawValue, decimals = 0): string {
  const fahrenheit = toBig(value)?.times(1.8).plus(32);
  return fahrenheit
    ? round(fahrenheit, decimals, RoundingMode.DOWN).toFixed(decimals)
    : AppConfig.NO_DATA_SHOW;
}

/** Cuts or rounds a number to some decimals. Everything else is returned unchanged. */
export function floatFix<T>(value: T, digits = 2, isRounded = false): T | number {
  if (typeof value !== 'number' || !Number.isFinite(value)) return value;
  if (isRounded) return Math.round(value * 10 ** digits) / 10 ** digits;
  return new Big(value).round(digits, Big.roundDown).toNumber();
}
