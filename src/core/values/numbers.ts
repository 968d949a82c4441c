/** Returns the number at the start of a text ("12.5kW" is 12.5), or the default. */
export function parseStringToFloat(value: unknown, whenNone = 0): number {
  const number = Number.parseFloat(String(value));
  return Number.isNaN(number) ? whenNone : number;
}

// ---- Input of number fields ----

type Rule = readonly [pattern: RegExp, replacement: string];

const LEADING_AND_MIXED_SEPARATORS: Rule[] = [
  [/^0(\d+)$/, '$1'],
  [/^\+([\d,.]*)$/, '$1'],
  // Many people type ".5" for half a kilowatt. Without the zero it would become 5.
  [/^([.,][\d,.]*)$/, '0$1'],
  [/,(\d*)\./, ',$1'],
  [/\.(\d*),/, '.$1'],
];
const REPEATED_SEPARATORS: Rule[] = [
  [/\.(\d*)\.+/, '.$1'],
  [/,(\d*),+/, ',$1'],
];

function keepFirst(text: string, separator: string): string {
  const [start = '', ...rest] = text.split(separator);
  return rest.length ? start + separator + rest.join('') : start;
}

const clean = (text: string, rules: Rule[]): string =>
  ['.', ','].reduce(
    keepFirst,
    rules.reduce((cleaned, [pattern, replacement]) => cleaned.replace(pattern, replacement), text),
  );

interface Limits {
  /** Before the separator. */
  digits: number;
  decimals: number;
  /** Maximum, which replaces larger numbers. */
  max?: number;
}
/** Returns a function that cleans the input of a number field after each key press. It allows no sign. */
export function createNumberCleaner({ digits, decimals, max = Number.POSITIVE_INFINITY }: Limits) {
  const rules: Rule[] = [
    [/^-([\d,.]*)$/, '$1'],
    ...LEADING_AND_MIXED_SEPARATORS,
    [/[^\d.,]+/, ''],
    ...REPEATED_SEPARATORS,
    [new RegExp(`^(\\d{${digits}})\\d`), '$1'],
    [new RegExp(`^(\\d+[.,]\\d{${decimals}}).+`), '$1'],
  ];
  return (text: string): string => {
    const cleaned = clean(text, rules);
    return Number(normalizeNumberSeparator(cleaned)) > max ? String(max) : cleaned;
  };
}

/** Allows 9 digits, and 2 decimals after a point or comma. */
export const normalizePositiveNumber = createNumberCleaner({ digits: 9, decimals: 2 });

function replaceSeparator(value: string | number | null | undefined, from: string, to: string) {
  if (value == null || value === '') return value;
  const text = String(value).replaceAll(from, to);
  return text.endsWith(to) ? `${text}0` : text;
}

/** Writes a number with a decimal point, as the service and the phone expect it. */
export function normalizeNumberSeparator(value: string | number): string;
export function normalizeNumberSeparator(value?: string | number | null): string | null | undefined;
export function normalizeNumberSeparator(value?: string | number | null) {
  return replaceSeparator(value, ',', '.');
}

/** Writes a number with a decimal comma, for users who prefer it. */
export function normalizeNumberSeparator2Comma(value: string | number): string;
export function normalizeNumberSeparator2Comma(value?: string | number | null): string | null | undefined;
export function normalizeNumberSeparator2Comma(value?: string | number | null) {
  return replaceSeparator(value, '.', ',');
}

// ---- Called by nothing yet ----

/**
 * Returns whole percentages that add up to 100. All are rounded down, and those that lost most get the
 * remaining points. Among equal ones the last come first.
 */
export function getPercentOfValues(values: readonly (number | null | undefined)[]): number[] {
  const sum = values.reduce<number>((total, value) => total + (value || 0), 0);
  if (sum === 0) return values.map(() => 0);
  // Rounded first, so that equal remainders are equal in spite of floating-point noise.
  const shares = values.map((value) => Number((((value || 0) * 100) / sum).toFixed(9)));
  const percents = shares.map(Math.floor);
  const missing = 100 - percents.reduce((total, percent) => total + percent, 0);
  const remainder = (index: number) => Number((shares[index]! - percents[index]!).toFixed(9));
  const byLoss = [...shares.keys()].sort((a, b) => remainder(b) - remainder(a) || b - a);
  for (const index of byLoss.slice(0, missing)) percents[index]! += 1;
  return percents;
}

/** Random decimal digits. */
export const getRandomKey = (length = 6): string =>
  Array.from({ length }, () => Math.floor(Math.random() * 10)).join('');

export const getBaseLog = (base: number, value: number): number => Math.log10(value) / Math.log10(base);

const SIGNED_NUMBER: Rule[] = [
  ...LEADING_AND_MIXED_SEPARATORS,
  [/[^\d.,-]+/, ''],
  [/^([\d,.]+)-/, '$1'],
  [/-(\d*)-+/, '-$1'],
  ...REPEATED_SEPARATORS,
  [/^(-?\d{12})\d?(\.?\d?)/, '$1$2'],
  [/^(-?\d+[.,]\d{2}).+/, '$1'],
];

export const normalizePositiveInteger = (text: string): string =>
  text.replace(/^0(\d+)$/, '$1').replace(/[^0-9]/g, '');

/** Allows 12 digits, 2 decimals after a point or comma, and optionally a minus sign. */
export const normalizeNegativeNumber = (text: string): string => clean(text, SIGNED_NUMBER);
