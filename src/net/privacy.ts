import { parseJson } from '@/core/values/json';

/** Removes secrets and personal data from everything that is logged or recorded. */
const MASK = '***';

// biome-ignore format: a table is read by its rows
const SECRETS = [
  'pass(?:word|wd|phrase)?', 'pwd', 'psk', 'secret', 'token', 'authorization', 'credential',
  'captcha', 'verif(?:y|ication)?_?code', 'session_?id', 'google_?response',
].join('|');
const SECRET_FIELD = new RegExp(`${SECRETS}|^sign$`, 'i');
const SECRET_IN_TEXT = new RegExp(
  String.raw`((?:${SECRETS})\w*\\*["']?\s*[:=]\s*)("(?:[^"\\]|\\.)*"|'[^']*'|[^\n]*)`,
  'gi',
);

/** Also reads texts that contain JSON. */
function maskText(text: string): string {
  const held = parseJson(text);
  return typeof held === 'object' && held !== null
    ? JSON.stringify(maskSecrets(held))
    : text.replace(SECRET_IN_TEXT, `$1${MASK}`);
}

/** Returns a deep copy without secrets. */
export function maskSecrets(value: unknown): unknown {
  if (typeof value === 'string') return maskText(value);
  if (Array.isArray(value)) return value.map(maskSecrets);
  if (typeof value !== 'object' || value === null) return value;
  if (typeof FormData === 'function' && value instanceof FormData) return '[form]';
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [
      key,
      SECRET_FIELD.test(key) && inner ? MASK : maskSecrets(inner),
    ]),
  );
}

/** Matches e-mail addresses and password digests. Phone numbers look like ids and are found by their place in the path. */
const PERSONAL = /@|^[\da-f]{64}$/i;
const PHONE = 'phone-number';

const decode = (segment: string): string => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};

/** Removes query, fragment and people from an address. Ids of houses and devices stay. */
export function maskPath(address: string): string {
  const segments = (address.split(/[?#]/)[0] ?? '').split('/');
  const phone = segments.indexOf(PHONE);
  const isPerson = (segment: string, position: number) =>
    PERSONAL.test(segment) || (phone >= 0 && position > phone && /\d/.test(segment));
  return segments.map((segment, i) => (isPerson(decode(segment), i) ? MASK : segment)).join('/');
}
