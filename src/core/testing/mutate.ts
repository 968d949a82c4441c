/** For tests of code that reads the service's answers: no answer may break a screen. */

/** Returns random numbers from 0 to 1, which are the same for the same seed. */
function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const MISSING = Symbol('missing');
type Change = (value: unknown) => unknown;
const to =
  (value: unknown): Change =>
  () =>
    value;
const changes: Change[] = [
  ...[MISSING, MISSING, null, null, '', 'text', '-', '12,5', '1e999', '99999999999999999999'].map(to),
  ...[0, -1, 1.5, 1e300, Number.MAX_SAFE_INTEGER, true, false, {}, [], [null], [[]], [{}]].map(to),
  ...['{"a":', '[1]', 'null', ' 5 ', '5abc', 'constructor', '__proto__', 'x'.repeat(10_000)].map(to),
  // Names that every object has, used as fields.
  to({ toString: 1, valueOf: null, length: -1 }),
  (value) => [value],
  (value) => ({ data: value }),
  (value) => JSON.stringify(value) ?? null,
  (value) => (Array.isArray(value) ? Object.fromEntries(value.entries()) : Object.values(Object(value))),
  (value) => Array.from({ length: 300 }, () => value),
];

/** Returns the value with one change at any depth. The rest is shared with the original. */
function change(value: unknown, random: () => number): unknown {
  const pick = <Item>(list: readonly Item[]) => list[Math.floor(random() * list.length)]!;
  const isParent = typeof value === 'object' && value !== null && Object.keys(value).length > 0;
  if (!isParent || random() < 0.15) return pick(changes)(value);
  const key = pick(Object.keys(value));
  const changed = change((value as Record<string, unknown>)[key], random);
  if (Array.isArray(value)) {
    return value.flatMap((item, i) => (String(i) !== key ? [item] : changed === MISSING ? [] : [changed]));
  }
  const { [key]: _, ...rest } = value as Record<string, unknown>;
  return changed === MISSING ? rest : { ...rest, [key]: changed };
}

/**
 * Returns the first variation of a real answer on which `read` throws, with the error, or null. Fields are
 * missing, null, of another type, nested wrongly or huge, up to four at once.
 */
export function findCrash(
  read: (answer: unknown) => unknown,
  answer: unknown,
  { times = 300, seed = 1 } = {},
): { answer: string; error: unknown } | null {
  const random = createRandom(seed);
  for (let i = 0; i < times; i++) {
    let varied = answer;
    for (let left = Math.floor(random() * 4); left >= 0; left--) {
      const changed = change(varied, random);
      varied = changed === MISSING ? undefined : changed;
    }
    try {
      read(varied);
    } catch (error) {
      return { answer: JSON.stringify(varied)?.slice(0, 2000), error };
    }
  }
  return null;
}
