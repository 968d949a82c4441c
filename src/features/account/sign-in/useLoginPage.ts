import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { DataCenterType } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { LoginMethodType } from '@/config/enums';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { clearTokenTemp } from '@/core/tokens';
import { findDataCenterKey, updateDCConfig } from '@/domain/account/session/dataCenter';
import { queryLoginInfo } from '@/domain/account/session/loginMemory';
import { signIn, signInForLocalMode } from '@/domain/account/session/signIn';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import { useHouseList } from '@/domain/account/useHouseList';
import { type HumanPass, showSlideVerify4Login } from '@/domain/cloud/human-check/humanCheck';
import { useAwsc } from '@/domain/cloud/human-check/useAwsc';
import { useBaseConfig } from '@/domain/places/usePhoneAreas';
import { useAppDispatch, useRequest } from '@/store/hooks';
import { wait } from '@/store/waits';
import { useForm } from '@/ui/forms/useForm';
import { usePhoneArea } from '../contact/usePhoneArea';
import { verifyAreaCode } from '../contact/verify';
import { loginFields } from './loginFields';

const { LENGTH_MIN } = AppConfig.PASSWROD;
const findField = ({ key }: LoginMethodType) =>
  Math.max(
    0,
    loginFields.findIndex((field) => field.key === key),
  );

export function useLoginPage() {
  const dispatch = useAppDispatch();
  const request = useRequest();
  const { dcKey, dcUserArea } = useDataCenter();
  const { phoneAreaCodeList, getPhoneAreaCodeList } = useBaseConfig();
  const { isAwsc, setIsAwsc, check } = useAwsc({ isCheckSlideEnable: true });
  const { updateHouseList } = useHouseList();

  const [fieldIndex, setFieldIndex] = useState(() =>
    // People mostly sign in by phone in China, and by e-mail elsewhere.
    findField(dcKey === DataCenterType.CHINA.key ? LoginMethodType.PHONE : LoginMethodType.EMAIL),
  );
  const field = loginFields[fieldIndex]!;
  const { texts, change, propsOf, setFault, hooks } = useForm(
    { email: '', phone: '', username: '', account: '', password: '' },
    { AUTH_INVALID_USERNAME_OR_PASSWORD: 'password', ACCOUNT_NOT_EXIST: field.key },
  );
  const { password, [field.key]: account } = texts;
  const { phoneArea, choosePhoneArea } = usePhoneArea(phoneAreaCodeList);
  const [isProtocolAgreed, changeProtocolAgreement] = useState(false);
  const [isProtocolVisible, changeProtocolVisible] = useState(false);
  const [awscInfo, changeAwscInfo] = useState<HumanPass | null>(null);
  /** No dialogs if the data centre changes because of the sign-in itself. */
  const isDialogDue = useRef(true);

  /** The account that was filled in last. People may come back from a registration with another one. */
  const filledIn = useRef('');
  const fillIn = () =>
    void queryLoginInfo().then((remembered) => {
      if (!remembered.account || remembered.account === filledIn.current) return;
      filledIn.current = remembered.account;
      const index = findField(remembered.loginMode);
      setFieldIndex(index);
      change(loginFields[index]!.key, remembered.account);
      if (remembered.areaCode) choosePhoneArea(remembered.areaCode);
    });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when people come to the page
  useFocusEffect(useCallback(fillIn, []));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind of check wants a result of its own
  useEffect(() => changeAwscInfo(null), [check.isUseGoogle]);

  useFocusEffect(
    useCallback(() => {
      // Remove the token that a registration, a recovery or a local connection may have left.
      void clearTokenTemp();
      void updateDCConfig(dispatch, { dcKey: findDataCenterKey(dcUserArea) });
    }, [dispatch, dcUserArea]),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each data centre has notices of its own
  useEffect(() => {
    if (isDialogDue.current) request(EffectActions.REQUEST_DIALOG_CONFIG, {});
  }, [request, dcKey]);

  const login = async () => {
    isDialogDue.current = false;
    addFirebaseLogEvent(EventNameType.LOGIN_LOGIN_BTN);
    const form = {
      account,
      phoneArea,
      password,
      awscInfo,
      loginMode: field.toMode(account),
      dataCenterAreaCode: dcUserArea?.code,
    };
    // The result of a check is only valid for one request.
    changeAwscInfo(null);
    const result = await wait((waiting) =>
      signIn(form, { dispatch, loadHouses: updateHouseList, ...hooks }, waiting),
    );
    if (result?.isSuccess) popToAndPushActionByRoot('Root', 'TabbarNavigator');
    else if (result?.isToOpenAwsc) setIsAwsc(true);
  };

  const openCheck = async () => {
    changeAwscInfo(null);
    changeAwscInfo(await showSlideVerify4Login(check));
  };

  const accountFault = field.verify(account);
  const tell = (text: string | null) => setFault(text ? { field: field.key, text } : null);

  return {
    field,
    fieldIndex,
    changeMethod(index: number) {
      const { event } = loginFields[index] ?? {};
      if (event) addFirebaseLogEvent(event);
      setFieldIndex(index);
      change('password', '');
    },
    accountInput: {
      ...field.input,
      ...propsOf(field.key),
      /** Do not show a fault in a field that was left empty. */
      onBlur: () => account.trim() && tell(accountFault),
    },
    phoneAreaPicker: {
      areas: phoneAreaCodeList,
      area: phoneArea,
      onChange: choosePhoneArea,
      onPress: () => addFirebaseLogEvent(EventNameType.LOGIN_CN_BTN),
      onMissing: () => getPhoneAreaCodeList(),
    },
    passwordInput: propsOf('password'),

    isAwsc,
    awscChecked: awscInfo !== null,
    openCheck,

    isProtocolAgreed,
    changeProtocolAgreement,
    isProtocolVisible,
    changeProtocolVisible,
    agreeAndLogin() {
      changeProtocolVisible(false);
      changeProtocolAgreement(true);
      void login();
    },

    isLoginButtonEnable:
      account.trim() !== '' && password.length >= LENGTH_MIN && (!isAwsc || awscInfo !== null),
    submit() {
      Keyboard.dismiss();
      const fault = accountFault ?? (field.key === 'phone' ? verifyAreaCode(phoneArea?.phonePrefix) : null);
      if (fault) tell(fault);
      else if (password.length < LENGTH_MIN) setFault({ field: 'password', text: i18nt('log_in_short_pw') });
      else if (isAwsc && !awscInfo) void openCheck();
      else if (isProtocolAgreed) void login();
      else changeProtocolVisible(true);
    },

    gotoChangeDataCenter() {
      addFirebaseLogEvent(EventNameType.LOGIN_SEARCH_INPUT);
      isDialogDue.current = true;
    },
    gotoResetPassword() {
      addFirebaseLogEvent(EventNameType.LOGIN_FPASWD_TEXT);
      navigateByRoot('ForgotPasswordPage');
    },
    gotoRegister() {
      addFirebaseLogEvent(EventNameType.LOGIN_SIGN_TEXT);
      navigateByRoot('RegisterAccountPage');
    },
    async openLocalMode() {
      addFirebaseLogEvent(EventNameType.LOGIN_LOCAL_TEXT);
      const user = await wait(
        async (waiting) => ({ useId: isAwsc ? null : await signInForLocalMode(dispatch, waiting) }),
        { whenStopped: { useId: null } },
      );
      if (user) navigateByRoot('LocalControlTipsPage', user.useId ? { useId: user.useId } : {});
    },
  };
}
