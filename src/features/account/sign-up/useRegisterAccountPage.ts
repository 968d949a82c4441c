import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByMerge } from '@/core/navigation/navigation';
import { useBaseConfig } from '@/domain/places/usePhoneAreas';
import { useCodeSending } from '../contact/useCodeSending';
import { useContactForm } from '../contact/useContactForm';
import { useGuestToken } from '../sign-in/useGuestToken';

export function useRegisterAccountPage() {
  const navigation = useNavigation();
  const { isPhoneRegister, phoneAreaCodeListV2, getPhoneAreaCodeList } = useBaseConfig({
    isNeedBaseConfig: true,
  });
  useGuestToken({ isFirstStep: true });
  const form = useContactForm({
    areas: phoneAreaCodeListV2,
    isEmailOnly: !isPhoneRegister,
    onAreaPress: () => addFirebaseLogEvent(EventNameType.LOGIN_CNCH1_BTN),
    onAreasMissing: () => getPhoneAreaCodeList(),
  });
  const [isAgreed, setAgreed] = useState(false);
  const [isAgreementAsked, setAgreementAsked] = useState(false);
  const { isSending, send } = useCodeSending({
    id: 'register',
    type: EffectActions.REQUEST_VER_CODE_4_REGISTER,
    hooks: form.hooks,
    // The next page receives the code and shows the countdown.
    onCode: () => {},
  });

  return {
    form,
    isPhoneRegister,
    isAgreed,
    setAgreed,
    isAgreementAsked,
    setAgreementAsked,
    switchMode() {
      const { LOGIN_PHSIGN_TEXT, LOGIN_EMSIGN_TEXT } = EventNameType;
      addFirebaseLogEvent(form.isEmailInput ? LOGIN_PHSIGN_TEXT : LOGIN_EMSIGN_TEXT);
      form.switchMode();
    },
    isNextEnabled: form.isReady && !isSending,
    async goOn() {
      if (!form.checkContact()) return;
      if (!isAgreed) setAgreementAsked(true);
      else if (await send(form.contact)) navigateByMerge(navigation, 'RegisterCodePage', form.contact);
    },
  };
}
