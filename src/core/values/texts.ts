import { AppConfig } from '@/config/AppConfig';
import { getCurrentLanguage, i18nt, type LanguageCode } from '../i18n';

/**
 * Writes digits, letters and signs in half width. On computers in Japan and China people type "１０．５", "１０。５" or
 * "ａ＠ｂ．ｃｏｍ" while their input method is on, and mean the same.
 */
export const toHalfWidth = (text: string): string =>
  text.replace(/[！-～]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - 0xfee0)).replaceAll('。', '.');

/** Hides the middle of an account; of an e-mail address only the part before the at sign. */
export function maskString(text: string, count = 4, mask = '*'): string {
  if (!text || count <= 0) return text;
  const at = text.indexOf('@');
  const [head, tail] = at > 0 ? [text.slice(0, at), text.slice(at)] : [text, ''];
  const shown = Math.max(0, head.length - count);
  const start = Math.floor(shown / 2);
  const hidden = Math.min(count, head.length);
  return head.slice(0, start) + mask.repeat(hidden) + head.slice(start + hidden) + tail;
}

const isPasswordScan = (action: number) => action === AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD;

export const formatScanPageTitle = (action: number): string =>
  i18nt(isPasswordScan(action) ? 'device_check_password_0' : 'scan_qr_code_1');
export const formatInputPageTitle = (action: number): string =>
  i18nt(isPasswordScan(action) ? 'device_check_password_0' : 'input_sn_1');

/** Punctuation for texts that the code joins. */
const WESTERN = { colon: ': ', comma: ', ', listComma: ', ', blank: ' ', open: ' (', close: ')' };
const EASTERN = { colon: '：', comma: '，', listComma: '、', blank: '', open: '（', close: '）' };
const PUNCTUATION: Partial<Record<LanguageCode, typeof WESTERN>> = {
  fr: { ...WESTERN, colon: '\u00a0: ' },
  ja: { ...EASTERN, comma: '、' },
  zh: EASTERN,
};
export const getPunctuation = () => PUNCTUATION[getCurrentLanguage()] ?? WESTERN;

/** "Label: value". Without a value it ends after the colon, so that callers can append one. */
export const labelled = (label: string, value?: unknown): string =>
  `${label.replace(/\s*[:：]\s*$/, '')}${getPunctuation().colon}${value ?? ''}`;

export const listed = (items: readonly string[]): string => items.join(getPunctuation().listComma);

/** "Text (remark)". */
export const withRemark = (text: string, remark: string): string => {
  const { open, close } = getPunctuation();
  return `${text}${open}${remark}${close}`;
};
