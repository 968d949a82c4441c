import type { TextInputProps } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EventNameType } from '@/config/EventNameType';
import { LoginMethodType } from '@/config/enums';
import { RegexRules } from '@/config/patterns';
import { i18nt, type TextKey } from '@/core/i18n';
import type { IconName } from '@/ui/icons/icons';
import { verifyEmail, verifyPhone } from '../contact/verify';

/** A way of signing in. */
export interface LoginField {
  key: 'email' | 'phone' | 'username' | 'account';
  title: TextKey;
  icon: IconName;
  event?: (typeof EventNameType)[keyof typeof EventNameType];
  input: Pick<TextInputProps, 'inputMode' | 'autoComplete' | 'maxLength'>;
  verify(text: string): string | null;
  toMode(text: string): LoginMethodType;
}

const { EMAIL, PHONE, USERNAME } = LoginMethodType;
const { TEXT_PHONE_LENGTH_MAX, TEXT_LENGTH_MAX } = AppConfig.INPUT;

// Password managers only recognise a user name, so all kinds are declared as one.
const fields: LoginField[] = [
  {
    ...EMAIL,
    icon: 'login-youxiang',
    event: EventNameType.LOGIN_EMAIL_TEXT,
    input: { inputMode: 'email', autoComplete: 'username' },
    verify: verifyEmail,
    toMode: () => EMAIL,
  },
  {
    ...PHONE,
    icon: 'login-shoujihao',
    event: EventNameType.LOGIN_PHONE_TEXT,
    input: { inputMode: 'tel', autoComplete: 'username', maxLength: TEXT_PHONE_LENGTH_MAX - 1 },
    verify: verifyPhone,
    toMode: () => PHONE,
  },
  {
    ...USERNAME,
    icon: 'login-zhanghu',
    event: EventNameType.LOGIN_USER_TEXT,
    input: { autoComplete: 'username', maxLength: TEXT_LENGTH_MAX },
    verify: () => null,
    toMode: () => USERNAME,
  },
];

/** Accepts all of them and recognises the kind. */
const anyField: LoginField = {
  key: 'account',
  title: 'log_in_account',
  icon: 'login-zhanghu',
  input: { autoComplete: 'username' },
  verify: (text) => (text.trim() ? null : i18nt('log_in_no_account')),
  toMode(text) {
    if (RegexRules.emailRegx.test(text.trim())) return EMAIL;
    return RegexRules.mobileRegx.test(text.trim()) ? PHONE : USERNAME;
  },
};

export const loginFields = AppConfig.IS_USE_THREE_IN_ONE_LOGIN ? [anyField] : fields;
