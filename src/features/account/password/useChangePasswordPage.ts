import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Keyboard } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { logoutClearInfo } from '@/domain/account/session/signOut';
import { useEndingChange } from '@/domain/account/session/useEndingChange';
import { request, useAppDispatch } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { useWayBackGuard } from '@/ui/leaving/useWayBackGuard';
import { checkChangedPassword } from './passwordRules';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** `isForce`: the old password has expired, and the page can only be left with a new one. */
    ChangePasswordPage: { isForce?: boolean };
  }
}

function useNoWayBack(isForce: boolean): void {
  const navigation = useNavigation();
  useWayBackGuard(isForce);
  useLayoutEffect(() => {
    if (isForce) navigation.setOptions({ headerLeft: () => null });
  }, [navigation, isForce]);
}

export function useChangePasswordPage() {
  const { isForce = false } = useParams('ChangePasswordPage');
  useNoWayBack(isForce);
  const dispatch = useAppDispatch();
  const sendEnding = useEndingChange();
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
    await sendEnding({
      end: { text: i18nt('own_password_either') },
      hooks,
      send: (told) =>
        request(dispatch, EffectActions.REQUEST_RESET_USER_PASSWORD, {
          // Sent as typed, because signing in sends spaces at the ends too.
          oldPassword: old,
          newPassword: password,
          isForce,
          ...told,
        }),
      async onDone(isLate) {
        await logoutClearInfo(dispatch);
        HudUtil.showToastLong(i18nt(isLate ? 'own_password_earlier' : 'forgot_password_17'));
        popToAndPushActionByRoot('Root', 'LoginPage');
      },
    });
  };

  return { save, propsOf };
}
