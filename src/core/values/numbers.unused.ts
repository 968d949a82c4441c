import { clean, LEADING_AND_MIXED_SEPARATORS, REPEATED_SEPARATORS, type Rule } from './numbers';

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
