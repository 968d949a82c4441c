// ---- Called by nothing yet ----

export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);

export function isEmptyArray(value: unknown): boolean {
  if (!Array.isArray(value)) throw new TypeError(' params is null, or not array');
  return value.length === 0;
}

/** The form that takes anything and never throws. */
export const isNullOrEmptyArray = (value: unknown): value is null | undefined | never[] =>
  !Array.isArray(value) || value.length === 0;

/** The first record for each value of a field; 1 and "1" are one value. */
export function arrayUnique<T extends object>(list: readonly T[], field: keyof T): T[] {
  const seen = new Set<string>();
  return list.filter((item) => {
    const value = String(item[field]);
    return !seen.has(value) && seen.add(value);
  });
}

/** The distinct values of the first list that the second lacks. */
export function differenceValues<T>(list: readonly T[] = [], others: readonly T[] = []): T[] {
  const known = new Set(others);
  return [...new Set(list)].filter((value) => !known.has(value));
}

/** The distinct values of the first list that the second holds too. */
export function duplicatedValues<T>(list: readonly T[], others: readonly T[]): T[] {
  const known = new Set(others);
  return [...new Set(list)].filter((value) => known.has(value));
}

/** A sorted copy; `keep` sees each item with its place in that copy, so it can drop repeated ones. */
export const sortAndUnique = <T>(
  list: readonly T[],
  compare: (a: T, b: T) => number,
  keep: (item: T, index: number, sorted: T[]) => boolean,
): T[] => [...list].sort(compare).filter(keep);

/** The character at a position, counted from 1, of a number's decimal text. */
export const findValueOfNumberInIndex = (value: number, position: number): string | undefined =>
  String(value)[position - 1];
