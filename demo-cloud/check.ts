/** Checks a value: returns it with its type, or throws a `Mismatch` that names the wrong field. */
export type Check<T> = (value: unknown, name: string) => T;
export type Checked<C> = C extends Check<infer T> ? T : never;

export class Mismatch extends Error {}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function fail(value: unknown, name: string, wanted: string): never {
  throw new Mismatch(
    value === undefined ? `${name} is missing` : `${name} must be ${wanted}, not ${JSON.stringify(value)}`,
  );
}

export const text: Check<string> = (value, name) =>
  typeof value === 'string' ? value : fail(value, name, 'a text');

export const filled: Check<string> = (value, name) => text(value, name) || fail(value, name, 'a filled text');

/** Queries and forms carry numbers as text. */
export const number: Check<number> = (value, name) => {
  const result = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof result === 'number' && Number.isFinite(result) ? result : fail(value, name, 'a number');
};

export const truth: Check<boolean> = (value, name) =>
  value === true || value === 'true'
    ? true
    : value === false || value === 'false'
      ? false
      : fail(value, name, 'true or false');

/** Ids come as numbers or as texts; inside the cloud they are texts. */
export const id: Check<string> = (value, name) =>
  (typeof value === 'number' && Number.isFinite(value)) || (typeof value === 'string' && value)
    ? String(value)
    : fail(value, name, 'an id');

export const oneOf =
  <const T extends string | number>(...values: T[]): Check<T> =>
  (value, name) =>
    values.find((each) => String(each) === String(value)) ?? fail(value, name, values.join(' or '));

/** A file in a multipart form. */
export const file: Check<File> = (value, name) =>
  value instanceof File ? value : fail(value, name, 'a file');

export const anything: Check<unknown> = (value) => value;

/** May be missing, null or empty. */
export const maybe =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value, name) =>
    value === undefined || value === null || value === '' ? undefined : check(value, name);

export const list =
  <T>(check: Check<T>): Check<T[]> =>
  (value, name) =>
    Array.isArray(value) ? value.map((each, i) => check(each, `${name}[${i}]`)) : fail(value, name, 'a list');

type Fields = Record<string, Check<unknown>>;
type Typed<F extends Fields> = { [K in keyof F]: Checked<F[K]> };

/** Accepts exactly these fields, because an unknown one is most likely misspelt. */
export const record =
  <F extends Fields>(fields: F): Check<Typed<F>> =>
  (value, name) => {
    if (!isRecord(value)) return fail(value, name, 'a record');
    const unknown = Object.keys(value).find((key) => !Object.hasOwn(fields, key) && value[key] !== undefined);
    if (unknown) throw new Mismatch(`${name}.${unknown} is not known here`);
    return Object.fromEntries(
      Object.entries(fields).map(([key, check]) => [key, check(value[key], `${name}.${key}`)]),
    ) as Typed<F>;
  };

/** A record with any fields. */
export const table: Check<Record<string, unknown>> = (value, name) =>
  isRecord(value) ? value : fail(value, name, 'a record');
