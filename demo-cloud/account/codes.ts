import { createHash } from 'node:crypto';
import { refuse } from '../route';
import { state } from '../state';

/** A verification code as it was "sent". */
export interface SentCode {
  /** E-mail address, or phone prefix and number. */
  to: string;
  purpose: string;
  code: string;
  /** Milliseconds. */
  time: number;
}

const VALID_FOR = 10 * 60_000;

/** The newest one is last. Nothing leaves this machine. */
export const codes = state((): SentCode[] => []);

const sentTo = (to: string) => codes.current.filter((sent) => sent.to === to.trim());

export const countRecent = (to: string, purpose: string) =>
  sentTo(to).filter((sent) => sent.purpose === purpose && Date.now() - sent.time < VALID_FOR).length;

export function sendCode(to: string, purpose: string): string {
  const seed = createHash('sha256')
    .update(`${to} ${purpose} ${codes.current.length}`)
    .digest()
    .readUInt32BE();
  const code = String(seed % 1_000_000).padStart(6, '0');
  codes.current.push({ to: to.trim(), purpose, code, time: Date.now() });
  return code;
}

/** Refuses codes that are wrong, old or for another purpose. */
export function checkCode(to: string, code: string, purposes: string[]) {
  const sent = sentTo(to).findLast((each) => purposes.includes(each.purpose));
  if (sent?.code !== code.trim()) refuse(412, 'AUTH_INVALID_CAPTCHA');
  if (Date.now() - sent.time > VALID_FOR) refuse(412, 'CAPTCHA_EXPIRE');
}

export function dropCodes(to: string) {
  codes.current = codes.current.filter((sent) => sent.to !== to.trim());
}
