import { Keyboard } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { popToAndPushActionByRoot } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import type { Contact } from '../../../domain/account/model';
import { useAsk } from '../../../store/hooks';
import { useForm } from '../../../ui/forms/useForm';
import { useGuestToken } from '../sign-in/useGuestToken';
import { checkForgotPassword } from './passwordRules';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    ResetPasswordPage: Contact & { verCode: string };
  }
}

const { LENGTH_MIN } = AppConfig.PASSWROD;

export function useResetPasswordPage() {
  const params = useParams('ResetPasswordPage');
  const ask = useAsk();
  useGuestToken();
  const { texts, propsOf, setFault, hooks } = useForm(
    { password: '', repetition: '' },
    { PASSWORD_MATCH_IN_HISTORY: 'password', WEAK_PASSWORD: 'password' },
  );
  const { password, repetition } = texts;

  return {
    propsOf,
    isSaveEnabled: password.length >= LENGTH_MIN && repetition.length >= LENGTH_MIN,
    async save() {
      Keyboard.dismiss();
      const fault = checkForgotPassword(password, repetition);
      setFault(fault);
      if (fault) return;
      const asked = { ...params, newPassword: password, ...hooks };
      const answer = await ask(EffectActions.REQUEST_RESET_PASSWORD, asked);
      // The form must not be reached again: its code is used up.
      if (answer?.isSuccess) popToAndPushActionByRoot('Root', 'ResetPasswordResultPage');
    },
  };
}
