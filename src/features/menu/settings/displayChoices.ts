import { DateDisplayType, DateFormatType, DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { getSession } from '@/core/session';
import {
  createDateFormatter,
  type DateDisplay,
  type DateFormat,
  type FontStandard,
  get24HourMode,
  getDateDisplayType,
  getDateFormatType,
  getDecimalPointType,
  getGlobalFontType,
  getTemperatureUnit,
} from '@/core/settings';
import type { DisplaySettings } from '@/domain/account/model';

/** All settings of the display page. */
export interface DisplayChoice extends DisplaySettings {
  fontType: FontStandard;
}

/** What people have saved in their session, and the next start brings into force. */
const saved = new WeakMap<AbortSignal, DisplayChoice>();
export const keepSavedDisplay = (choice: DisplayChoice) => saved.set(getSession(), choice);
export const getSavedDisplay = (): DisplayChoice =>
  saved.get(getSession()) ?? {
    tempUnit: getTemperatureUnit(),
    dateDisplayType: getDateDisplayType(),
    dateFormatType: getDateFormatType(),
    is24Hour: get24HourMode(),
    decimalPointType: getDecimalPointType(),
    fontType: getGlobalFontType(),
  };

export const isSameDisplay = (a: DisplayChoice, b: DisplayChoice): boolean =>
  (Object.keys(a) as (keyof DisplayChoice)[]).every((field) => a[field] === b[field]);

export const temperatureOptions = Object.values(TemperatureUnitType).map((unit) => ({
  value: unit,
  title: unit.title,
  icon: unit.icon,
}));

interface DateOrder {
  dateDisplayType: DateDisplay;
  dateFormatType: DateFormat;
}
const { SLASH, DOT } = DateDisplayType;
const { YEAR_MONTH_DAY, DAY_MONTH_YEAR, MONTH_DAY_YEAR } = DateFormatType;
const dateOrders: DateOrder[] = [
  { dateDisplayType: SLASH, dateFormatType: YEAR_MONTH_DAY },
  { dateDisplayType: SLASH, dateFormatType: DAY_MONTH_YEAR },
  { dateDisplayType: DOT, dateFormatType: DAY_MONTH_YEAR },
  { dateDisplayType: SLASH, dateFormatType: MONTH_DAY_YEAR },
];
/** Titles are the date patterns. */
export const dateOptions = dateOrders.map((value) => ({
  value,
  title: createDateFormatter(value.dateDisplayType, value.dateFormatType).DATE,
}));

/** Dates with dots only exist in one order, so a different stored order is ignored. */
export const isSameDateOrder = (a: DateOrder, b: DateOrder): boolean =>
  a.dateDisplayType === b.dateDisplayType &&
  (a.dateDisplayType === DOT || a.dateFormatType === b.dateFormatType);

export const timeOptions = [
  { value: false, title: 'display_set_10' },
  { value: true, title: 'display_set_11' },
] as const;

export const decimalOptions = [
  { value: DecimalPointType.PERIOD, icon: 'dian', title: '99.99' },
  { value: DecimalPointType.COMMA, icon: 'dou', title: '99,99' },
] as const;
