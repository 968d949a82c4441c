import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { LoginMethodType } from '../../../config/enums';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { popToAndPushActionByRoot } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import type { Contact } from '../../../domain/account/model';
import { saveLoginInfoToStorage } from '../../../domain/account/session/loginMemory';
import { signIn } from '../../../domain/account/session/signIn';
import { useDataCenter } from '../../../domain/account/session/useDataCenter';
import { useHouseList } from '../../../domain/account/useHouseList';
import { showSlideVerify4Login } from '../../../domain/cloud/human-check/humanCheck';
import { useAwsc } from '../../../domain/cloud/human-check/useAwsc';
import { useAppDispatch, useAsk } from '../../../store/hooks';
import { wait } from '../../../store/waits';
import { useForm } from '../../../ui/forms/useForm';
import { checkRegisterPassword } from '../password/passwordRules';
import { useGuestToken } from '../sign-in/useGuestToken';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    RegisterPasswordPage: Contact;
  }
}

export function useRegisterPasswordPage() {
  const contact = useParams('RegisterPasswordPage');
  const dispatch = useAppDispatch();
  const ask = useAsk();
  const { dcUserArea } = useDataCenter();
  const { isAwsc, check } = useAwsc({ isCheckSlideEnable: true });
  const { updateHouseList } = useHouseList();
  useGuestToken();
  const { texts, propsOf, setFault, hooks } = useForm({ password: '' }, { WEAK_PASSWORD: 'password' });
  const { password } = texts;
  /** An attempt whose end nobody has heard may have created the account. */
  const isSent = useRef(false);

  /** The account exists now. If the sign-in fails, people continue in the sign-in form, where it is filled in. */
  const enter = async () => {
    const form = {
      loginMode: contact.isEmailInput ? LoginMethodType.EMAIL : LoginMethodType.PHONE,
      account: contact.account,
      phoneArea: contact.isEmailInput ? null : { phonePrefix: contact.phonePrefix },
    };
    await saveLoginInfoToStorage({ ...form, areaCode: form.phoneArea }).catch(() => {});
    const awscInfo = isAwsc ? await showSlideVerify4Login(check) : null;
    if (isAwsc && !awscInfo) return false;
    const filled = { ...form, password, awscInfo, dataCenterAreaCode: dcUserArea?.code };
    const result = await wait((left) =>
      signIn(filled, { dispatch, loadHouses: updateHouseList, ...hooks }, left),
    );
    return result?.isSuccess ?? null;
  };

  return {
    passwordInput: propsOf('password'),
    isRegisterEnabled: password.length >= AppConfig.PASSWROD.LENGTH_MIN,
    async register() {
      Keyboard.dismiss();
      const text = checkRegisterPassword(password);
      setFault(text ? { field: 'password', text } : null);
      if (text) return;
      const isAgain = isSent.current;
      isSent.current = true;
      let isThere = false;
      const answer = await ask(EffectActions.REQUEST_REGISTER_USER, {
        ...contact,
        password,
        areaCode: dcUserArea?.code,
        ...hooks,
        errorHandler(status, code) {
          isThere = isAgain && code === 'ACCOUNT_ALREADY_REGISTED';
          return isThere || hooks.errorHandler(status, code);
        },
        // If only the answer got lost, the sign-in works.
        fetchErrorHandler: () => true,
      });
      const isLost = answer?.isSuccess === false && answer.isLost;
      if (!answer?.isSuccess && !isLost && !isThere) return;
      const isIn = await enter();
      if (isIn === null) return;
      if (!isIn && isLost) return HudUtil.showNetAlert({ message: i18nt('own_answer_lost') });
      if (!isIn) popToAndPushActionByRoot('Root', 'LoginPage');
      else popToAndPushActionByRoot('Root', 'AddHousePage', { isFromRegister: true });
    },
  };
}
