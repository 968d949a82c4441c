import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByMerge } from '@/core/navigation/navigation';
import { useBaseConfig } from '@/domain/places/usePhoneAreas';
import { useAsk } from '@/store/hooks';
import { useCodeSending } from '../contact/useCodeSending';
import { useContactForm } from '../contact/useContactForm';
import { checkIsVerCodeComplete } from '../contact/verify';
import { useGuestToken } from '../sign-in/useGuestToken';

export function useForgotPasswordPage() {
  const navigation = useNavigation();
  const ask = useAsk();
  const { phoneAreaCodeList, getPhoneAreaCodeList } = useBaseConfig();
  useGuestToken({ isFirstStep: true });
  const form = useContactForm({
    areas: phoneAreaCodeList,
    onAreaPress: () => addFirebaseLogEvent(EventNameType.LOGIN_CNCH_BTN),
    onAreasMissing: () => getPhoneAreaCodeList(),
  });
  const { contact, isReady, checkContact, code, hooks, isEmailInput } = form;
  const { button, isSending, send } = useCodeSending({
    id: 'forgot',
    type: EffectActions.REQUEST_VER_CODE_4_FORGOT,
    hooks,
    onCode: form.setCode,
  });

  return {
    form,
    sending: {
      ...button,
      isPressEnable: isReady && !isSending,
      pressAction() {
        addFirebaseLogEvent(EventNameType.LOGIN_CAPTCHA_BTN);
        if (checkContact()) void send(contact);
      },
    },
    switchMode() {
      const { LOGIN_PHBACK_TEXT, LOGIN_EMBACK_TEXT } = EventNameType;
      addFirebaseLogEvent(isEmailInput ? LOGIN_PHBACK_TEXT : LOGIN_EMBACK_TEXT);
      form.switchMode();
    },
    isNextEnabled: isReady && checkIsVerCodeComplete(code),
    /** Trades the code for the token that allows a new password. */
    async goOn() {
      if (!checkContact() || !checkIsVerCodeComplete(code)) return;
      Keyboard.dismiss();
      const answer = await ask(EffectActions.REQUEST_TOKEN_4_FORGOT, { ...contact, verCode: code, ...hooks });
      if (answer?.isSuccess) navigateByMerge(navigation, 'ResetPasswordPage', { ...contact, verCode: code });
    },
  };
}
