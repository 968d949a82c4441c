import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import type { PhoneArea } from '@/domain/places/model';
import { useForm } from '@/ui/forms/useForm';
import { usePhoneArea } from './usePhoneArea';
import { verifyContact } from './verify';

const { TEXT_PHONE_LENGTH_MAX, TEXT_VER_CODE_LENGTH_MAX } = AppConfig.INPUT;
const KINDS = {
  email: { inputMode: 'email', autoComplete: 'email' },
  phone: { inputMode: 'tel', autoComplete: 'tel-national', maxLength: TEXT_PHONE_LENGTH_MAX - 1 },
} as const;

interface Options {
  areas: PhoneArea[];
  /** Accepts e-mail addresses only. */
  isEmailOnly?: boolean;
  onAreaPress(): void;
  onAreasMissing(): void;
}

/**
 * Form for the receiver of a verification code, for people who are not signed in: an e-mail address or a phone
 * number.
 */
export function useContactForm({ areas, isEmailOnly = false, onAreaPress, onAreasMissing }: Options) {
  const { dcUserArea } = useDataCenter();
  const [isEmailChosen, setEmailChosen] = useState(true);
  const isEmailInput = isEmailOnly || isEmailChosen;
  const field = isEmailInput ? 'email' : 'phone';
  const { texts, change, propsOf, setFault, hooks } = useForm(
    { email: '', phone: '', code: '' },
    {
      AUTH_INVALID_CAPTCHA: 'code',
      CAPTCHA_WRONG: 'code',
      CAPTCHA_EXPIRE: 'code',
      EMAIL_FORMAT_ERROR: 'email',
      EMAIL_ALREADY_REGISTED: 'email',
      PHONE_FORMAT_ERROR: 'phone',
      PHONE_NUMBER_ALREADY_REGISTED: 'phone',
      ACCOUNT_ALREADY_REGISTED: field,
      ACCOUNT_NOT_EXIST: field,
    },
  );
  const { phoneArea, choosePhoneArea } = usePhoneArea(areas);

  const account = texts[field].trim();
  const contact = { isEmailInput, account, phonePrefix: phoneArea?.phonePrefix };
  const fault = verifyContact(contact);

  return {
    contact,
    isReady:
      Boolean(dcUserArea?.code) && (isEmailInput ? !fault : Boolean(account && phoneArea?.phonePrefix)),
    /** Shows the fault at the field, if there is one. */
    checkContact() {
      setFault(fault ? { field, text: fault } : null);
      return !fault;
    },
    isEmailInput,
    switchMode: () => setEmailChosen(!isEmailInput),
    accountInput: {
      ...KINDS[field],
      ...propsOf(field),
      onBlur: () => account && fault && setFault({ field, text: fault }),
    },
    phoneAreaPicker: {
      areas,
      area: phoneArea,
      onChange: choosePhoneArea,
      onPress: onAreaPress,
      onMissing: onAreasMissing,
    },
    code: texts.code,
    codeInput: {
      ...propsOf('code'),
      // Pasted codes often contain spaces.
      onChangeText: (text: string) =>
        change('code', text.replace(/\s/g, '').slice(0, TEXT_VER_CODE_LENGTH_MAX)),
    },
    setCode: (code: string) => change('code', code),
    hooks,
  };
}
export type ContactForm = ReturnType<typeof useContactForm>;
