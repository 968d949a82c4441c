import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { navigateByMerge } from '@/core/navigation/navigation';
import { OptionType, type SuccessPageParams } from '@/domain/account/model';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { verifyEmail } from '../contact/verify';

export function useExportUserInfoPage() {
  const navigation = useNavigation();
  const ask = useAsk();
  const user = useAppSelector((state) => state.user);
  const { texts, propsOf, setFault, hooks } = useForm(
    { email: user.email ?? '' },
    { EMAIL_FORMAT_ERROR: 'email' },
  );
  const fault = verifyEmail(texts.email);

  return {
    input: {
      ...propsOf('email'),
      onBlur: () => texts.email && fault && setFault({ field: 'email', text: fault }),
    },
    isEnabled: !fault,
    async send() {
      Keyboard.dismiss();
      const answer = await ask(EffectActions.REQUEST_SEND_PERSONAL_INFO_EMAIL, {
        email: texts.email.trim(),
        userId: user.id ?? '',
        isShowLoading: true,
        ...hooks,
      });
      if (!answer?.isSuccess) return;
      const params: SuccessPageParams = {
        title: i18nt('account_text28'),
        content: i18nt('account_text29'),
        btnText: i18nt('account_text33'),
        optionType: OptionType.SendEmail,
      };
      navigateByMerge(navigation, 'SuccessPage', { ...params });
    },
  };
}
