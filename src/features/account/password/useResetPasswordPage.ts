import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { getToken } from '@/core/settings';
import type { Contact } from '@/domain/account/model';
import { request, useAppDispatch } from '@/store/hooks';
import { tellLateEnd, untilLeft } from '@/store/lateWrites';
import { wait } from '@/store/waits';
import { useForm } from '@/ui/forms/useForm';
import { useGuestToken } from '../sign-in/useGuestToken';
import { checkForgotPassword } from './passwordRules';

declare module '@/core/navigation/params' {
  interface RouteParams {
    ResetPasswordPage: Contact & { verCode: string };
  }
}

const { LENGTH_MIN } = AppConfig.PASSWROD;

export function useResetPasswordPage() {
  const params = useParams('ResetPasswordPage');
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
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
      await wait(async (left) => {
        const answer = await request(dispatch, EffectActions.REQUEST_RESET_PASSWORD, {
          ...params,
          newPassword: password,
          ...untilLeft(left, hooks),
        });
        // Also if nobody waits any more: the code of this form is used up.
        if (answer.isSuccess && navigation.isFocused())
          popToAndPushActionByRoot('Root', 'ResetPasswordResultPage');
        else if (left.aborted && !getToken()) tellLateEnd(answer);
      });
    },
  };
}
