/** Returns the number at the start of a text ("12.5kW" is 12.5), or the default. */
export function parseStringToFloat(value: unknown, whenNone = 0): number {
  const number = Number.parseFloat(String(value));
  return Number.isNaN(number) ? whenNone : number;
}

// ---- Input of number fields ----

export type Rule = readonly [pattern: RegExp, replacement: string];

export const LEADING_AND_MIXED_SEPARATORS: Rule[] = [
  [/^0(\d+)$/, '$1'],
  [/^\+([\d,.]*)$/, '$1'],
  // Many people type ".5" for half a kilowatt. Without the zero it would become 5.
  [/^([.,][\d,.]*)$/, '0$1'],
  [/,(\d*)\./, ',$1'],
  [/\.(\d*),/, '.$1'],
];
export const REPEATED_SEPARATORS: Rule[] = [
  [/\.(\d*)\.+/, '.$1'],
  [/,(\d*),+/, ',$1'],
];

function keepFirst(text: string, separator: string): string {
  const [start = '', ...rest] = text.split(separator);
  return rest.length ? start + separator + rest.join('') : start;
}

export const clean = (text: string, rules: Rule[]): string =>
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
