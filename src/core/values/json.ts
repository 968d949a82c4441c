/**
 * Readers for everything that the service sends. A field that is missing or has an unexpected type counts as
 * absent, so that no screen has to check it.
 */
export type JsonRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const toRecord = (value: unknown): JsonRecord => (isRecord(value) ? value : {});

export const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Returns the records of a list and drops all other values. */
export const toRecords = (value: unknown): JsonRecord[] => toList(value).filter(isRecord);

/** Whether an answer is empty, in any of the forms that service and client use. */
const isNothing = (answer: unknown): boolean =>
  answer == null || answer === '' || (isRecord(answer) && Object.keys(answer).length === 0);

function expectList(list: unknown): void {
  if (!Array.isArray(list) && !isNothing(list)) throw new TypeError('Unexpected answer in place of a list');
}

/**
 * For calls that request a list. An empty answer is an empty list; anything else that is no list fails the call,
 * since it would otherwise look as if there were no houses or devices.
 */
export const fromList =
  <Data>(read: (answer: unknown) => Data) =>
  (answer: unknown): Data => {
    expectList(answer);
    return read(answer);
  };

/**
 * For calls that request a record. An empty answer is an empty record; anything else that is none, such as a proxy's
 * message, fails the call.
 */
export const fromRecord =
  <Data>(read: (answer: JsonRecord) => Data) =>
  (answer: unknown): Data => {
    if (!isRecord(answer) && !isNothing(answer))
      throw new TypeError('Unexpected answer in place of a record');
    return read(toRecord(answer));
  };

/**
 * For calls that request a paged list, whose rows are in `data`. That may be missing if there are no rows at all, or
 * none after the pages before.
 */
export const fromPage =
  <Data>(read: (answer: unknown) => Data, page = 1) =>
  (answer: unknown): Data => {
    const found = toRecord(answer);
    const isPage = 'data' in found || (page > 1 ? 'total' in found : isSame(found['total'], 0));
    expectList(isPage ? found['data'] : { answer });
    return read(answer);
  };

/** Returns texts, numbers and booleans as text, and null for everything else. */
export function toText(value: unknown): string | null {
  if (typeof value === 'string') return value;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : null;
}

/** Ids are numbers or texts; an empty text is none. */
export const toId = (value: unknown): string | number | null =>
  typeof value === 'number' || (typeof value === 'string' && value !== '') ? value : null;

/** Reads the number at the start of a text: "12.5 kW" is 12.5. */
export function toNumber(value: unknown): number | null {
  const number = Number.parseFloat(toText(value) ?? '');
  return Number.isFinite(number) ? number : null;
}

/** Returns the value of a JSON text, or null if it is invalid. */
export function parseJson(text: unknown): unknown {
  try {
    return typeof text === 'string' ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

/** Compares ids and codes, which arrive as numbers or texts: 5 equals "5". A missing value equals nothing. */
export function isSame(a: unknown, b: unknown): boolean {
  const text = toText(a);
  return text !== null && text !== '' && text === toText(b);
}

/** Whether a value means yes: true or 1, also as text. */
export const isYes = (value: unknown): boolean => isSame(value, true) || isSame(value, 1);

/** For calls that ask a yes-or-no question. Throws on any other answer. */
export function toYesOrNo(answer: unknown): boolean {
  const isNo = isSame(answer, false) || isSame(answer, 0);
  if (!isNo && !isYes(answer)) throw new TypeError('Unexpected answer in place of yes or no');
  return !isNo;
}

/** Whether a value names its row by number: 5, "5", " -1" and "3abc" do. */
export const isNumeric = (value: unknown): boolean => /^\s*[+-]?\d/.test(toText(value) ?? '');
