import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { useParams } from '@/core/navigation/params';
import { maskString, toHalfWidth } from '@/core/values/texts';
import type { Contact } from '@/domain/account/model';
import { describePhone } from '@/domain/account/transforms';
import { useAsk } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { useCodeSending } from '../contact/useCodeSending';

declare module '@/core/navigation/params' {
  interface RouteParams {
    RegisterCodePage: Contact;
  }
}

export function useRegisterCodePage() {
  const navigation = useNavigation();
  const contact = useParams('RegisterCodePage');
  const ask = useAsk();
  const input = useRef<TextInput>(null);
  const { change, propsOf, hooks } = useForm(
    { code: '' },
    { AUTH_INVALID_CAPTCHA: 'code', CAPTCHA_WRONG: 'code', CAPTCHA_EXPIRE: 'code' },
  );
  const { button, isSending, send } = useCodeSending({
    id: 'register',
    type: EffectActions.REQUEST_VER_CODE_4_REGISTER,
    hooks,
    onCode: () => {},
  });
  const [refusedCode, setRefusedCode] = useState('');
  const { isEmailInput, account, phonePrefix } = contact;
  const { value, errorText } = propsOf('code');

  return {
    isEmailInput,
    maskedAccount: isEmailInput ? maskString(account) : describePhone(maskString(account), phonePrefix),
    errorText,
    codeInput: {
      ref: input,
      value,
      onChangeText: (code: string) => change('code', code),
      isRefused: value === refusedCode,
      /** Trades the code for the token that allows the new account. */
      async onComplete(verCode: string) {
        Keyboard.dismiss();
        let isRefused = false;
        const answer = await ask(EffectActions.REQUEST_TOKEN_4_REGISTER, {
          ...contact,
          verCode: toHalfWidth(verCode),
          ...hooks,
          errorHandler(status, code) {
            isRefused = true;
            return hooks.errorHandler(status, code);
          },
        });
        if (answer?.isSuccess) navigation.dispatch(StackActions.replace('RegisterPasswordPage', contact));
        else if (isRefused) {
          setRefusedCode(verCode);
          input.current?.focus();
        } else change('code', '');
      },
    },
    sending: {
      ...button,
      isPressEnable: !isSending,
      pressAction() {
        addFirebaseLogEvent(EventNameType.LOGIN_RECAPTCHA1_BTN);
        void send(contact);
      },
    },
  };
}
