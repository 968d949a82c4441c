import { type RouteProp, useRoute } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { LoginMethodType } from '../../../config/enums';
import { canOpen, popToAndPushActionByRoot } from '../../../core/navigation';
import { showLoading } from '../../../store/effects';
import { request, useAppDispatch } from '../../../store/hooks';
import { showSlideVerify4Login } from '../../common/humanCheck';
import { useAwsc } from '../../common/useAwsc';
import { saveLoginInfoToStorage } from '../loginMemory';
import type { Contact } from '../model';
import { checkRegisterPassword } from '../passwordRules';
import { signIn } from '../signIn';
import { useDataCenter } from '../useDataCenter';
import { useForm } from '../useForm';
import { useGuestToken } from '../useGuestToken';
import { useHouseList } from '../useHouseList';

export function useRegisterPasswordPage() {
  const { params: contact } = useRoute<RouteProp<{ RegisterPasswordPage: Contact }>>();
  const dispatch = useAppDispatch();
  const { dcUserArea } = useDataCenter();
  const { isAwsc, check } = useAwsc({ isCheckSlideEnable: true });
  const { updateHouseList } = useHouseList();
  useGuestToken();
  const { texts, propsOf, setFault, hooks } = useForm({ password: '' }, { WEAK_PASSWORD: 'password' });
  const { password } = texts;

  /** The account exists by now: whoever is not let in at once finds it in the sign-in form. */
  const enter = async () => {
    const form = {
      loginMode: contact.isEmailInput ? LoginMethodType.EMAIL : LoginMethodType.PHONE,
      account: contact.account,
      phoneArea: contact.isEmailInput ? null : { phonePrefix: contact.phonePrefix },
    };
    await saveLoginInfoToStorage({ ...form, areaCode: form.phoneArea }).catch(() => {});
    const awscInfo = isAwsc ? await showSlideVerify4Login(check) : null;
    if (isAwsc && !awscInfo) return false;
    const hideLoading = showLoading();
    const result = await signIn(
      { ...form, password, awscInfo, dataCenterAreaCode: dcUserArea?.code },
      { dispatch, loadHouses: updateHouseList, ...hooks },
    );
    hideLoading();
    return result.isSuccess;
  };

  return {
    passwordInput: propsOf('password'),
    isRegisterEnabled: password.length >= AppConfig.PASSWROD.LENGTH_MIN,
    async register() {
      Keyboard.dismiss();
      const text = checkRegisterPassword(password);
      setFault(text ? { field: 'password', text } : null);
      if (text) return;
      const answer = await request(dispatch, EffectActions.REQUEST_REGISTER_USER, {
        ...contact,
        password,
        areaCode: dcUserArea?.code,
        ...hooks,
      });
      if (!answer.isSuccess) return;
      if (!(await enter())) popToAndPushActionByRoot('Root', 'LoginPage');
      else if (canOpen('AddHousePage'))
        popToAndPushActionByRoot('Root', 'AddHousePage', { isFromRegister: true });
      else popToAndPushActionByRoot('Root', 'TabbarNavigator');
    },
  };
}
