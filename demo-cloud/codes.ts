import { state } from './state';

/** A verification code as it was "sent". */
export interface SentCode {
  /** E-mail address, or phone prefix and number. */
  to: string;
  purpose: string;
  code: string;
  /** Milliseconds. */
  time: number;
}

/** Newest last; nothing leaves this machine. */
export const codes = state((): SentCode[] => []);
