import { AppConfig } from '@/config/AppConfig';
import type { ApiInfo } from '@/config/apiEnvironments';
import {
  DateDisplayType,
  DateFormatType,
  DecimalPointType,
  FontStandardType,
  TemperatureUnitType,
} from '@/config/enums';
import { closeSession } from './session';
import { type UserInterfaceStyle, UserInterfaceStyleType } from './theme/styles';

type Row<Table> = Table[keyof Table];
export type TemperatureUnit = Row<typeof TemperatureUnitType>;
export type FontStandard = Row<typeof FontStandardType>;
export type DecimalPoint = Row<typeof DecimalPointType>;
export type DateDisplay = Row<typeof DateDisplayType>;
export type DateFormat = Row<typeof DateFormatType>;
export interface LanguageRecord {
  isFollowSystem: boolean;
  code: string;
}

/** Settings that screens read synchronously. Other modules load and store them. */
interface Slots {
  language?: LanguageRecord;
  token?: string | null;
  api?: ApiInfo;
  temperatureUnit?: TemperatureUnit | null;
  decimalPoint: DecimalPoint;
  is24Hour?: boolean | null;
  dateDisplay: DateDisplay;
  dateFormat: DateFormat;
  style: UserInterfaceStyle;
  isSupportDebug: boolean;
  fontType?: FontStandard | null;
}
/** Default formats, used until an account brings its own. */
const DISPLAY = {
  temperatureUnit: null,
  is24Hour: null,
  decimalPoint: DecimalPointType.PERIOD,
  dateDisplay: DateDisplayType.SLASH,
  dateFormat: DateFormatType.YEAR_MONTH_DAY,
} satisfies Partial<Slots>;
export const slots: Slots = {
  ...DISPLAY,
  style: UserInterfaceStyleType.LIGHT,
  isSupportDebug: false,
};

/** Rows are compared loosely, since the service sends some numbers as texts. */
const rowOf = <T extends string | number>(table: Record<string, T>, value: unknown) =>
  Object.values(table).find((row) => String(row) === String(value));

export const setLanguage = (record: LanguageRecord) => {
  slots.language = record;
};
export const getLanguageCode = () => slots.language?.code || AppConfig.DEFAULT_LANGUAGE;

/** The whole token: its type, a space, the token. */
export const setGlobalToken = (token: string | null) => {
  const former = slots.token;
  slots.token = token;
  if (former && former !== token) closeSession();
};
export const getToken = () => slots.token ?? null;

export const setGlobalApi = (api: ApiInfo) => {
  slots.api = api;
};
export const getGlobalApi = () => slots.api;

export const setGlobalTemperaturnUnit = (unit: TemperatureUnit | null | undefined) => {
  slots.temperatureUnit = unit;
};
export const getTemperatureUnit = () => slots.temperatureUnit ?? TemperatureUnitType.C;

export const setGlobalDecimalPointType = (value: unknown) => {
  slots.decimalPoint = rowOf(DecimalPointType, value) ?? slots.decimalPoint;
};
export const getDecimalPointType = () => slots.decimalPoint;

export const setGlobal24HourMode = (is24Hour: boolean | null | undefined) => {
  slots.is24Hour = is24Hour;
};
export const get24HourMode = () => slots.is24Hour ?? true;

export const setGlobalDateDisplayType = (value: unknown) => {
  slots.dateDisplay = rowOf(DateDisplayType, value) ?? slots.dateDisplay;
  formatter = createDateFormatter();
};
export const getDateDisplayType = () => slots.dateDisplay;

export const setGlobalDateFormatType = (value: unknown) => {
  slots.dateFormat = rowOf(DateFormatType, value) ?? slots.dateFormat;
  formatter = createDateFormatter();
};
export const getDateFormatType = () => slots.dateFormat;

export const setUserInterfaceStyle = (style: UserInterfaceStyle) => {
  slots.style = style;
};
export const getUserInterfaceStyle = () => slots.style;

export const setIsSupportDebug = (isSupportDebug: boolean) => {
  slots.isSupportDebug = isSupportDebug;
};
export const getIsSupportDebug = () => slots.isSupportDebug;

export const setGlobalFontType = (type: FontStandard | null = FontStandardType.NORMAL) => {
  slots.fontType = type;
};
export const getGlobalFontType = () => slots.fontType ?? FontStandardType.NORMAL;

const DATE_ORDERS: Record<DateFormat, { date: string; yearMonth: string; monthDay: string }> = {
  yyyyMMdd: { date: 'YYYY/MM/DD', yearMonth: 'YYYY/MM', monthDay: 'MM/DD' },
  ddMMyyyy: { date: 'DD/MM/YYYY', yearMonth: 'MM/YYYY', monthDay: 'DD/MM' },
  MMddyyyy: { date: 'MM/DD/YYYY', yearMonth: 'MM/YYYY', monthDay: 'MM/DD' },
};

/** Patterns by purpose. Their names always begin with the year, whatever order the user has chosen. */
export function createDateFormatter(display = slots.dateDisplay, format = slots.dateFormat) {
  const order = DATE_ORDERS[format];
  const separate = (pattern: string) =>
    display === DateDisplayType.DOT ? pattern.replaceAll('/', '.') : pattern;
  const date = separate(order.date);
  const monthDay = separate(order.monthDay);
  return {
    DATE: date,
    DATE_TIME: `${date} HH:mm:ss`,
    TIME: 'HH:mm:ss',
    YYYY_MM_DD_HH_mm: `${date} HH:mm`,
    YEAR_MONTH: separate(order.yearMonth),
    MM_DD_HH_mm: `${monthDay} HH:mm`,
    HH_mm: 'HH:mm',
    YYYY: 'YYYY',
    MM_DD: monthDay,
  };
}

let formatter = createDateFormatter();

/** Resets units and date formats, which belong to the account. */
export function resetDisplaySettings(): void {
  Object.assign(slots, DISPLAY);
  formatter = createDateFormatter();
}

export type DisplayDateFormatter = ReturnType<typeof createDateFormatter>;
export const getDisplayDateFormatter = (): DisplayDateFormatter => formatter;
