import { AppConfig } from '@/config/AppConfig';
import { i18nt, interpolate, type TextKey } from '@/core/i18n';

/** Results of checking a password. Not all of them are used. */
export const passwordErrorType = {
  LESS_THEN_MIN_CHAR: 'LESS_THEN_MIN_CHAR',
  MORE_THEN_MAX_CHAR: 'MORE_THEN_MAX_CHAR',
  Consecutive_Arabic: 'Consecutive_Arabic',
  Six_Consecutive: 'Six_Consecutive',
  ALL_LETTER: 'ALL_LETTER',
  ALL_NUMBER: 'ALL_UMBER',
  CONSECUTIVE: 'CONSECUTIVE',
  ACCOUT_RELATED: 'ACCOUT_RELATED',
  NULL: 'NULL',
  OK: 'ok',
} as const;
export type PasswordErrorType = (typeof passwordErrorType)[keyof typeof passwordErrorType];

const { LENGTH_MIN } = AppConfig.PASSWROD;
/** Sequences that count as rising or falling, including the step across 0. */
const DIGIT_RUNS = ['01234567890', '09876543210'];
const FIVE_ALIKE = /(.)\1{4}/s;

/** Checks a password exactly as typed, including spaces. */
export function passwordRule(password: string | null | undefined): PasswordErrorType {
  if (!password?.trim()) return passwordErrorType.NULL;
  if (password.length < LENGTH_MIN) return passwordErrorType.LESS_THEN_MIN_CHAR;
  if (DIGIT_RUNS.some((run) => run.includes(password))) return passwordErrorType.Consecutive_Arabic;
  if (FIVE_ALIKE.test(password)) return passwordErrorType.Six_Consecutive;
  return passwordErrorType.OK;
}

type Texts = Partial<Record<PasswordErrorType, TextKey>>;
const { NULL, LESS_THEN_MIN_CHAR, Consecutive_Arabic, Six_Consecutive } = passwordErrorType;
const REGISTER_TEXTS: Texts = {
  [NULL]: 'register_password_tip1',
  [LESS_THEN_MIN_CHAR]: 'register_password_tip2',
  [Consecutive_Arabic]: 'register_password_tip3',
  [Six_Consecutive]: 'register_password_tip3',
};
const RESET_TEXTS: Texts = {
  [NULL]: 'forgot_password_tip1',
  [LESS_THEN_MIN_CHAR]: 'forgot_password_tip2',
  [Consecutive_Arabic]: 'forgot_password_tip3',
  [Six_Consecutive]: 'forgot_password_tip3',
};
const tell = (texts: Texts, verdict: PasswordErrorType): string | null =>
  texts[verdict] ? interpolate(i18nt(texts[verdict]), LENGTH_MIN) : null;

export const getLengthHint = () => tell(RESET_TEXTS, LESS_THEN_MIN_CHAR) ?? '';

/** Returns the fault of a new account's password, or null. */
export const checkRegisterPassword = (password: string): string | null =>
  tell(REGISTER_TEXTS, passwordRule(password));

export interface PasswordFault<Field extends string> {
  /** Field that shows the fault. */
  field: Field;
  text: string;
}

/** Checks a new password and its repetition. Returns the most serious fault, or null. */
export function checkForgotPassword(
  password: string,
  repetition: string,
): PasswordFault<'password' | 'repetition'> | null {
  const verdicts = [passwordRule(password), passwordRule(repetition)];
  for (const verdict of [NULL, LESS_THEN_MIN_CHAR, Consecutive_Arabic, Six_Consecutive]) {
    const text = tell(RESET_TEXTS, verdict);
    if (text && verdicts.includes(verdict))
      return { field: verdicts[0] === verdict ? 'password' : 'repetition', text };
  }
  return password === repetition ? null : { field: 'repetition', text: i18nt('forgot_password_tip4') };
}

/** The same for signed-in users, who also enter their old password. */
export function checkChangedPassword(
  old: string,
  password: string,
  repetition: string,
): PasswordFault<'old' | 'password' | 'repetition'> | null {
  const verdict = passwordRule(old);
  if (verdict === NULL) return { field: 'old', text: i18nt('change_password_4') };
  if (verdict === LESS_THEN_MIN_CHAR) return { field: 'old', text: getLengthHint() };
  const text = tell(RESET_TEXTS, passwordRule(password));
  return text ? { field: 'password', text } : checkForgotPassword(password, repetition);
}
