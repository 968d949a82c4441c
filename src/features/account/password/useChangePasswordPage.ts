import { Keyboard } from 'react-native';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { popToAndPushActionByRoot } from '../../../core/navigation/navigation';
import { logoutClearInfo } from '../../../domain/account/session/signOut';
import { request, useAppDispatch } from '../../../store/hooks';
import { useForm } from '../../../ui/forms/useForm';
import { checkChangedPassword } from './passwordRules';

export function useChangePasswordPage() {
  const dispatch = useAppDispatch();
  const { texts, propsOf, setFault, hooks } = useForm(
    { old: '', password: '', repetition: '' },
    { OLD_PASSWORD_WRONG: 'old', PASSWORD_MATCH_IN_HISTORY: 'password', WEAK_PASSWORD: 'password' },
  );

  const save = async () => {
    Keyboard.dismiss();
    const { old, password, repetition } = texts;
    const fault = checkChangedPassword(old, password, repetition);
    setFault(fault);
    if (fault) return;
    const answer = await request(dispatch, EffectActions.REQUEST_RESET_USER_PASSWORD, {
      // As typed: signing in sends blanks at the ends, too.
      oldPassword: old,
      newPassword: password,
      isShowLoading: true,
      ...hooks,
    });
    if (!answer.isSuccess) return;
    await logoutClearInfo(dispatch);
    HudUtil.showToastLong(i18nt('forgot_password_17'));
    popToAndPushActionByRoot('Root', 'LoginPage');
  };

  return { save, propsOf };
}
