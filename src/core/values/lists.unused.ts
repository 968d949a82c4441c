export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);

export function isEmptyArray(value: unknown): boolean {
  if (!Array.isArray(value)) throw new TypeError(' params is null, or not array');
  return value.length === 0;
}

/** Accepts any value and never throws. */
export const isNullOrEmptyArray = (value: unknown): value is null | undefined | never[] =>
  !Array.isArray(value) || value.length === 0;

/** Returns the first record for each value of a field. 1 and "1" are equal. */
export function arrayUnique<T extends object>(list: readonly T[], field: keyof T): T[] {
  const seen = new Set<string>();
  return list.filter((item) => {
    const value = String(item[field]);
    return !seen.has(value) && seen.add(value);
  });
}

/** Returns the distinct values of the first list that are missing in the second. */
export function differenceValues<T>(list: readonly T[] = [], others: readonly T[] = []): T[] {
  const known = new Set(others);
  return [...new Set(list)].filter((value) => !known.has(value));
}

/** Returns the distinct values that both lists contain. */
export function duplicatedValues<T>(list: readonly T[], others: readonly T[]): T[] {
  const known = new Set(others);
  return [...new Set(list)].filter((value) => known.has(value));
}

/** Returns a sorted copy. `keep` receives each item with its index there, so that it can drop duplicates. */
export const sortAndUnique = <T>(
  list: readonly T[],
  compare: (a: T, b: T) => number,
  keep: (item: T, index: number, sorted: T[]) => boolean,
): T[] => [...list].sort(compare).filter(keep);

/** Returns one character of a number's decimal text. Positions start at 1. */
export const findValueOfNumberInIndex = (value: number, position: number): string | undefined =>
  String(value)[position - 1];
