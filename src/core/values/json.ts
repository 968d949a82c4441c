/**
 * Whatever the service sends is read through these where it enters the app: a part that is missing or of
 * another kind than expected counts as absent, so no screen ever meets it.
 */
export type JsonRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is JsonRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const toRecord = (value: unknown): JsonRecord => (isRecord(value) ? value : {});

export const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** The records of a list; whatever else stands among them is left out. */
export const toRecords = (value: unknown): JsonRecord[] => toList(value).filter(isRecord);

/** An empty answer, in whichever form the service and the client write one. */
const isNothing = (answer: unknown): boolean =>
  answer == null || answer === '' || (isRecord(answer) && Object.keys(answer).length === 0);

function expectList(list: unknown): void {
  if (!Array.isArray(list) && !isNothing(list)) throw new TypeError('Unexpected answer in place of a list');
}

/**
 * For calls that ask for a list: nothing is an empty one. Whatever else comes is no answer, and the call
 * fails; read on, it would say that there are no houses, no devices, nobody.
 */
export const fromList =
  <Data>(read: (answer: unknown) => Data) =>
  (answer: unknown): Data => {
    expectList(answer);
    return read(answer);
  };

/** The same for lists that come in pages: there each lies under `data`, also an empty one. */
export const fromPage =
  <Data>(read: (answer: unknown) => Data) =>
  (answer: unknown): Data => {
    expectList(isRecord(answer) && 'data' in answer ? answer['data'] : { answer });
    return read(answer);
  };

/** Texts, numbers and booleans as text; anything else is none. */
export function toText(value: unknown): string | null {
  if (typeof value === 'string') return value;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : null;
}

/** Ids are numbers or texts; an empty text is none. */
export const toId = (value: unknown): string | number | null =>
  typeof value === 'number' || (typeof value === 'string' && value !== '') ? value : null;

/** The number with which a value's text begins ("12.5 kW" is 12.5). */
export function toNumber(value: unknown): number | null {
  const number = Number.parseFloat(toText(value) ?? '');
  return Number.isFinite(number) ? number : null;
}

/** The value of a JSON text, or null when it is none. */
export function parseJson(text: unknown): unknown {
  try {
    return typeof text === 'string' ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

/** Ids and codes travel as numbers and as texts: 5 and "5" are the same, and nothing equals an absent one. */
export function isSame(a: unknown, b: unknown): boolean {
  const text = toText(a);
  return text !== null && text !== '' && text === toText(b);
}

/** Yes as the service writes it: true or 1, also as text. */
export const isYes = (value: unknown): boolean => isSame(value, true) || isSame(value, 1);

/** For calls that ask whether something is so: whatever is neither yes nor no is no answer. */
export function toYesOrNo(answer: unknown): boolean {
  const isNo = isSame(answer, false) || isSame(answer, 0);
  if (!isNo && !isYes(answer)) throw new TypeError('Unexpected answer in place of yes or no');
  return !isNo;
}

/** Whether a value names its row by number: 5, "5", " -1" and "3abc" do. */
export const isNumeric = (value: unknown): boolean => /^\s*[+-]?\d/.test(toText(value) ?? '');
