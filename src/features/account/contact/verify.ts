import { AppConfig } from '@/config/AppConfig';
import { RegexRules } from '@/config/patterns';
import { i18nt } from '@/core/i18n';
import type { Contact } from '@/domain/account/model';

// Each function returns a fault to show, or null.

export function verifyEmail(text = ''): string | null {
  if (!text.trim()) return i18nt('account_text31');
  return RegexRules.emailRegx.test(text.trim()) ? null : i18nt('log_in_email_wrong');
}

export function verifyPhone(text = ''): string | null {
  if (!text.trim()) return i18nt('account_text35');
  return RegexRules.mobileRegx.test(text.trim()) ? null : i18nt('log_in_phone_wrong');
}

export const verifyAreaCode = (phonePrefix?: string | null): string | null =>
  phonePrefix == null ? i18nt('log_in_area_code_wrong') : null;

export const verifyContact = ({ isEmailInput, account, phonePrefix }: Contact): string | null =>
  isEmailInput ? verifyEmail(account) : (verifyPhone(account) ?? verifyAreaCode(phonePrefix));

export const checkIsVerCodeComplete = (code: string): boolean =>
  code.length >= AppConfig.INPUT.TEXT_VER_CODE_LENGTH_MAX;
