import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { getToken } from '@/core/settings';
import { getWholeTokenTemp } from '@/core/tokens';
import { toRecord, toText } from '@/core/values/json';
import type { Contact } from '@/domain/account/model';
import { queryLoginInfo, saveLoginInfoToStorage, toLoginInfo } from '@/domain/account/session/loginMemory';
import { signIn } from '@/domain/account/session/signIn';
import { askForAnotherCode } from '@/domain/account/session/signOut';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import { useHouseList } from '@/domain/account/useHouseList';
import { showSlideVerify4Login } from '@/domain/cloud/human-check/humanCheck';
import { useAwsc } from '@/domain/cloud/human-check/useAwsc';
import { isLeftToPage, silent } from '@/net/client';
import type { FailureHooks } from '@/store/effects';
import { request, useAppDispatch } from '@/store/hooks';
import { isUncertain, tellLateResult, whileWaiting } from '@/store/lateWrites';
import { inTurn } from '@/store/turns';
import { wait } from '@/store/waits';
import { useForm } from '@/ui/forms/useForm';
import { checkRegisterPassword } from '../password/passwordRules';
import { useGuestToken } from '../sign-in/useGuestToken';

declare module '@/core/navigation/params' {
  interface RouteParams {
    RegisterPasswordPage: Contact;
  }
}

const ALREADY_THERE = ['ACCOUNT', 'EMAIL', 'PHONE_NUMBER'].map((name) => `${name}_ALREADY_REGISTED`);

export function useRegisterPasswordPage() {
  const navigation = useNavigation();
  const contact = useParams('RegisterPasswordPage');
  const dispatch = useAppDispatch();
  const { dcUserArea } = useDataCenter();
  const { isAwsc, check } = useAwsc({ isCheckSlideEnable: true });
  const { updateHouseList } = useHouseList();
  useGuestToken();
  const { texts, propsOf, setFault, hooks } = useForm({ password: '' }, { WEAK_PASSWORD: 'password' });
  const { password } = texts;
  const login = toLoginInfo(contact);

  const enter = async (told: FailureHooks): Promise<boolean> => {
    const awscInfo = isAwsc ? await showSlideVerify4Login(check) : null;
    if (isAwsc && !awscInfo) return false;
    const form = {
      ...login,
      phoneArea: login.areaCode,
      password,
      awscInfo,
      dataCenterAreaCode: dcUserArea?.code,
    };
    const result = await wait((waiting) =>
      signIn(form, { dispatch, loadHouses: updateHouseList, ...told }, waiting),
    );
    return result?.isSuccess ?? false;
  };
  /** For people whose account exists. `isEarlier`: they may have entered another password since. */
  const openLogin = (isEarlier: boolean) => {
    if (isEarlier) HudUtil.showToastLong(i18nt('own_password_earlier'));
    // They may have gone elsewhere by themselves.
    if (navigation.isFocused()) popToAndPushActionByRoot('Root', 'LoginPage');
  };

  /** Returns null if it has failed, or if nobody waits for it. */
  const create = async (waiting: AbortSignal) => {
    // An earlier request has created the account, or people have given up.
    if (!navigation.isFocused()) return null;
    const former = await queryLoginInfo();
    // Whatever happens from now on, the sign-in form is filled in.
    await saveLoginInfoToStorage(login);
    const { errorHandler } = whileWaiting(waiting, hooks);
    const answer = await request(dispatch, EffectActions.REQUEST_REGISTER_USER, {
      ...contact,
      password,
      areaCode: dcUserArea?.code,
      // If only the answer got lost, or the browser has sent it twice, the sign-in works.
      errorHandler: (status, code) =>
        isUncertain(status) ||
        ALREADY_THERE.includes(code ?? '') ||
        (!isLeftToPage(status) && !waiting.aborted && askForAnotherCode()) ||
        errorHandler?.(status, code),
      fetchErrorHandler: () => true,
    });
    // Somebody else has signed in meanwhile.
    if (getToken()) return null;
    const isNew = answer.isSuccess;
    // An earlier request may have got through.
    const isThere = isNew || ALREADY_THERE.includes(toText(toRecord(answer.data)['code']) ?? '');
    const isOver = !isThere && !answer.isLost;
    if (isOver) await saveLoginInfoToStorage(former);
    if (!waiting.aborted) return isOver ? null : { isNew, isThere };
    if (isThere) openLogin(true);
    // If this page has closed, people have given up: no failure matters then.
    else if (navigation.isFocused()) tellLateResult(answer);
    return null;
  };

  return {
    passwordInput: propsOf('password'),
    isRegisterEnabled: password.length >= AppConfig.PASSWROD.LENGTH_MIN,
    async register() {
      Keyboard.dismiss();
      const text = checkRegisterPassword(password);
      setFault(text ? { field: 'password', text } : null);
      if (text) return;
      const end = await wait((waiting) => inTurn('register', () => create(waiting)));
      if (!end) return;
      const { isNew, isThere } = end;
      if (await enter(isNew ? hooks : silent)) {
        // No earlier failure matters any more.
        HudUtil.showToast('');
        popToAndPushActionByRoot('Root', 'AddHousePage', { isFromRegister: true });
      }
      // A sign-in that fails after its first step has deleted the token of this page: the account exists then.
      else if (isThere || !(await getWholeTokenTemp())) openLogin(isThere && !isNew);
      else HudUtil.showNetAlert({ message: i18nt('own_answer_lost') });
    },
  };
}
