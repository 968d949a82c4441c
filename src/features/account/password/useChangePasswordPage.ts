import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Keyboard } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { getEndText, saveEndText } from '@/domain/account/session/loginMemory';
import { checkHasEnded, logoutClearInfo } from '@/domain/account/session/signOut';
import { isLeftToPage } from '@/net/client';
import { tellFailure } from '@/store/finish';
import { request, useAppDispatch } from '@/store/hooks';
import { tellLateEnd, untilLeft } from '@/store/lateWrites';
import { wait } from '@/store/waits';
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
    /** An earlier attempt got no answer. If the session is refused now, that is why. */
    const isAgain = Boolean(await getEndText());
    await saveEndText(i18nt('forgot_password_17'));
    await wait(async (left) => {
      const told = untilLeft(left, hooks);
      const answer = await request(dispatch, EffectActions.REQUEST_RESET_USER_PASSWORD, {
        // Sent as typed, because signing in sends spaces at the ends too.
        oldPassword: old,
        newPassword: password,
        isForce,
        errorHandler(status, code) {
          // Browsers repeat a request whose connection is cut. The first one has then ended the session.
          if (!isAgain && isLeftToPage(status)) void saveEndText();
          return told.errorHandler?.(status, code);
        },
        fetchErrorHandler: () => true,
      });
      const isLost = !answer.isSuccess && answer.isLost;
      const isChanged = isLost ? await checkHasEnded() : answer.isSuccess;
      if (isChanged) {
        // Also if nobody waits any more: this session has ended with the old password.
        await logoutClearInfo(dispatch);
        HudUtil.showToastLong(i18nt('forgot_password_17'));
        popToAndPushActionByRoot('Root', 'LoginPage');
        return;
      }
      if (isChanged === false) await saveEndText();
      if (left.aborted) tellLateEnd(answer);
      else if (isLost) void tellFailure('own_not_saved', isChanged === null ? answer : {});
    });
  };

  return { save, propsOf };
}
