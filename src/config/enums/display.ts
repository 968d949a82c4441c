export const TemperatureUnitType = {
  C: { key: 1, value: 'C', title: 'temp_unit_c', unit: '℃', icon: 'celsius' },
  F: { key: 2, value: 'F', title: 'temp_unit_f', unit: '℉', icon: 'fahrenheit' },
} as const;
export type TemperatureUnitType = (typeof TemperatureUnitType)[keyof typeof TemperatureUnitType];

export const DecimalPointType = { PERIOD: 1, COMMA: 2 } as const;
export type DecimalPointType = (typeof DecimalPointType)[keyof typeof DecimalPointType];

export const DateFormatType = {
  YEAR_MONTH_DAY: 'yyyyMMdd',
  DAY_MONTH_YEAR: 'ddMMyyyy',
  MONTH_DAY_YEAR: 'MMddyyyy',
} as const;
export type DateFormatType = (typeof DateFormatType)[keyof typeof DateFormatType];

export const DateDisplayType = { SLASH: 1, DOT: 2 } as const;
export type DateDisplayType = (typeof DateDisplayType)[keyof typeof DateDisplayType];

export const FontStandardType = {
  SMALL: { type: 1, key: 'small', title: 'font_standard_1', scale: 0.8, diff: -1 },
  NORMAL: { type: 2, key: 'normal', title: 'font_standard_2', scale: 1, diff: 0 },
  LARGE: { type: 3, key: 'large', title: 'font_standard_3', scale: 1.2, diff: 2 },
  SUPER: { type: 4, key: 'super', title: 'font_standard_4', scale: 1.5, diff: 4 },
  MAXMUM: { type: 5, key: 'maximum', title: 'font_standard_5', scale: 1.8, diff: 6 },
} as const;
export type FontStandardType = (typeof FontStandardType)[keyof typeof FontStandardType];

export const getAllFontStandardTypeList = (): FontStandardType[] => Object.values(FontStandardType);

/** Returns the row for a `key` or `type`, which may be given as text. NORMAL if there is none. */
export const parseFontStandardType = (value: unknown): FontStandardType =>
  getAllFontStandardTypeList().find((row) => row.key === value || row.type === Number(value)) ??
  FontStandardType.NORMAL;

export const PeriodType = {
  Day: { key: 'DAY', value: 0, title: 'date_day' },
  Week: { key: 'WEEK', value: 1, title: 'date_week' },
  Month: { key: 'MONTH', value: 2, title: 'date_month' },
  Year: { key: 'YEAR', value: 3, title: 'date_year' },
  Total: { key: 'TOTAL', value: 4, title: 'date_total' },
} as const;
export type PeriodType = (typeof PeriodType)[keyof typeof PeriodType];
