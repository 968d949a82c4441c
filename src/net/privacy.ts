/** What must not reach a crash record or the API log: secrets in fields, and people in paths. */
const MASK = '***';
const SECRET_FIELDS =
  /pass(word|wd)|pwd|token|captcha|authorization|secret|^sign$|sessionId|googleResponse|verif(y|ication)?code|^code$/i;
const PERSONAL_SEGMENT = /@|%40|^\+?\d{6,}$|^[\da-f]{32,}$/i;

export const maskPath = (address: string): string =>
  (address.split('?')[0] ?? '')
    .split('/')
    .map((segment) => (PERSONAL_SEGMENT.test(segment) ? MASK : segment))
    .join('/');

/** A copy in which every secret field is masked, however deep it lies. */
export function maskSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(maskSecrets);
  if (typeof value !== 'object' || value === null) return value;
  if (typeof FormData === 'function' && value instanceof FormData) return '[form]';
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [
      key,
      SECRET_FIELDS.test(key) && inner ? MASK : maskSecrets(inner),
    ]),
  );
}

const PASSWORD = 'pass(?:word|wd|phrase)?|pwd|psk|secret|token';
const PASSWORD_FIELD = new RegExp(PASSWORD, 'i');
const PASSWORD_IN_TEXT = new RegExp(
  String.raw`((?:${PASSWORD})\w*\\*["']?\s*[:=]\s*)("(?:[^"\\]|\\.)*"|'[^']*'|[^,;&}\n]*)`,
  'gi',
);

/** A copy of what the phone wrote down while it set up a device: passwords go, result codes stay. */
export function maskPasswords(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(PASSWORD_IN_TEXT, `$1${MASK}`);
  if (Array.isArray(value)) return value.map(maskPasswords);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [
      key,
      PASSWORD_FIELD.test(key) && inner ? MASK : maskPasswords(inner),
    ]),
  );
}
