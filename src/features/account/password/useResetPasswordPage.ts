import { Keyboard } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { currentRouteNameRef, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { Contact } from '@/domain/account/model';
import { saveLoginInfoToStorage, toLoginInfo } from '@/domain/account/session/loginMemory';
import { askForAnotherCode, logoutClearInfo } from '@/domain/account/session/signOut';
import { useEndingChange } from '@/domain/account/session/useEndingChange';
import { isLeftToPage } from '@/net/client';
import { request, useAppDispatch } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { useGuestToken } from '../sign-in/useGuestToken';
import { checkForgotPassword } from './passwordRules';

declare module '@/core/navigation/params' {
  interface RouteParams {
    ResetPasswordPage: Contact & { verCode: string };
    /** `isLate`: people may have entered another password since. */
    ResetPasswordResultPage: { isLate?: boolean };
  }
}

const { LENGTH_MIN } = AppConfig.PASSWROD;
const CODE_FAULTS = ['AUTH_INVALID_CAPTCHA', 'CAPTCHA_WRONG', 'CAPTCHA_EXPIRE'];

export function useResetPasswordPage() {
  const params = useParams('ResetPasswordPage');
  const dispatch = useAppDispatch();
  const sendEnding = useEndingChange();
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
      // Whatever happens from now on, the sign-in form is filled in.
      await saveLoginInfoToStorage(toLoginInfo(params));
      await sendEnding({
        hooks: {
          ...hooks,
          errorHandler: (status, code) =>
            ((!isLeftToPage(status) || CODE_FAULTS.includes(code ?? '')) && askForAnotherCode()) ||
            hooks.errorHandler(status, code),
        },
        send: (told) =>
          request(dispatch, EffectActions.REQUEST_RESET_PASSWORD, {
            ...params,
            newPassword: password,
            ...told,
          }),
        async onDone(isLate) {
          // Another recovery that people have begun meanwhile ends here, too: its code no longer counts.
          if (currentRouteNameRef.current !== 'ResetPasswordPage')
            return HudUtil.showToastLong(i18nt('own_password_earlier'));
          await logoutClearInfo(dispatch);
          // No earlier failure matters any more.
          HudUtil.showToast('');
          popToAndPushActionByRoot('Root', 'ResetPasswordResultPage', { isLate });
        },
      });
    },
  };
}
