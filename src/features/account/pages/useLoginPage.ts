import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { DataCenterType } from '../../../config/ApiConfig';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { EventNameType } from '../../../config/EventNameType';
import { LoginMethodType } from '../../../config/enums';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '../../../core/navigation';
import { clearTokenTemp } from '../../../core/tokens';
import { showLoading } from '../../../store/effects';
import { useAppDispatch, useRequest } from '../../../store/hooks';
import { type HumanPass, showSlideVerify4Login } from '../../common/humanCheck';
import type { PhoneArea } from '../../common/model';
import { useAwsc } from '../../common/useAwsc';
import { findPhoneAreaInfo, useBaseConfig } from '../../common/useBaseConfig';
import { findDataCenterKey, updateDCConfig } from '../dataCenter';
import { loginFields } from '../loginFields';
import { queryLoginInfo } from '../loginMemory';
import { signIn, signInForLocalMode } from '../signIn';
import { useDataCenter } from '../useDataCenter';
import { useHouseList } from '../useHouseList';

const { LENGTH_MIN } = AppConfig.PASSWROD;
const { TEXT_PASSWORD_LENGTH_MAX } = AppConfig.INPUT;

const findField = (key: string) => {
  const index = loginFields.findIndex((field) => field.key === key);
  return Math.max(0, index);
};

interface Faults {
  account?: string | null;
  password?: string | null;
}

export function useLoginPage() {
  const dispatch = useAppDispatch();
  const request = useRequest();
  const { dcKey, dcUserArea } = useDataCenter();
  const { phoneAreaCodeList, getPhoneAreaCodeList } = useBaseConfig();
  const { isAwsc, setIsAwsc, check } = useAwsc({ isCheckSlideEnable: true });
  const { updateHouseList } = useHouseList();

  // In China people sign in with their phone, elsewhere by e-mail.
  const firstMethod = dcKey === DataCenterType.CHINA.key ? LoginMethodType.PHONE : LoginMethodType.EMAIL;
  const [fieldIndex, setFieldIndex] = useState(() => findField(firstMethod.key));
  const [accounts, setAccounts] = useState<Record<string, string>>({});
  const [password, setPassword] = useState('');
  const [chosenArea, setChosenArea] = useState<PhoneArea | null>(null);
  const [faults, setFaults] = useState<Faults>({});
  const [isProtocolAgreed, changeProtocolAgreement] = useState(false);
  const [isProtocolVisible, changeProtocolVisible] = useState(false);
  const [awscInfo, changeAwscInfo] = useState<HumanPass | null>(null);
  const isBusy = useRef(false);
  /** A change of the data centre that the sign-in itself causes brings no dialogs. */
  const isDialogDue = useRef(true);

  const field = loginFields[fieldIndex]!;
  const account = accounts[field.key] ?? '';
  const phoneArea = chosenArea ?? findPhoneAreaInfo(phoneAreaCodeList, dcUserArea?.code);

  useEffect(() => {
    void queryLoginInfo().then((remembered) => {
      if (!remembered.account) return;
      const index = findField(remembered.loginMode.key);
      setFieldIndex(index);
      setAccounts({ [loginFields[index]!.key]: remembered.account });
      if (remembered.areaCode?.phonePrefix) setChosenArea(remembered.areaCode);
    });
  }, []);

  useFocusEffect(
    useCallback(() => {
      // A registration, a recovery or a local connection may have left its token.
      void clearTokenTemp();
      void updateDCConfig(dispatch, { dcKey: findDataCenterKey(dcUserArea) });
    }, [dispatch, dcUserArea]),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each data centre has notices of its own
  useEffect(() => {
    if (isDialogDue.current) request(EffectActions.REQUEST_DIALOG_CONFIG, {});
  }, [request, dcKey]);

  const login = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    isDialogDue.current = false;
    addFirebaseLogEvent(EventNameType.LOGIN_LOGIN_BTN);
    const hideLoading = showLoading();
    const result = await signIn(
      {
        loginMode: field.toMode(account),
        account,
        phoneArea,
        password,
        dataCenterAreaCode: dcUserArea?.code,
        awscInfo,
      },
      { dispatch, loadHouses: updateHouseList },
    );
    hideLoading();
    isBusy.current = false;
    if (result.isSuccess) {
      popToAndPushActionByRoot('Root', 'TabbarNavigator');
      return;
    }
    // One check serves one request.
    changeAwscInfo(null);
    if (result.isToOpenAwsc) setIsAwsc(true);
  };

  const openCheck = async () => {
    changeAwscInfo(null);
    changeAwscInfo(await showSlideVerify4Login(check));
  };

  return {
    field,
    fieldIndex,
    account,
    password,
    phoneArea,
    phoneAreaCodeList,
    faults,
    isAwsc,
    awscChecked: awscInfo !== null,
    isProtocolAgreed,
    isProtocolVisible,
    isLoginButtonEnable:
      account.trim() !== '' && password.length >= LENGTH_MIN && (!isAwsc || awscInfo !== null),
    changeProtocolAgreement,
    changeProtocolVisible,
    openCheck,

    changeMethod(index: number) {
      const { event } = loginFields[index] ?? {};
      if (event) addFirebaseLogEvent(event);
      setFieldIndex(index);
      setPassword('');
      setFaults({});
    },
    changeAccount(text: string) {
      if (text.length > field.maxLength) return;
      setAccounts({ ...accounts, [field.key]: text });
      setFaults({ ...faults, account: null });
    },
    changePassword(text: string) {
      if (text.length > TEXT_PASSWORD_LENGTH_MAX) return;
      setPassword(text);
      setFaults({ ...faults, password: null });
    },
    changePhoneAreaCode: setChosenArea,
    /** Answers whether there is anything to choose from; else asks for it. */
    checkHasPhoneAreas() {
      addFirebaseLogEvent(EventNameType.LOGIN_CN_BTN);
      Keyboard.dismiss();
      if (phoneAreaCodeList.length === 0) getPhoneAreaCodeList();
      return phoneAreaCodeList.length > 0;
    },
    /** Nobody is told off for a field that they have only passed by. */
    checkAccountData() {
      if (account.trim()) setFaults({ ...faults, account: field.verify(account) });
    },

    submit() {
      Keyboard.dismiss();
      const found = {
        account: field.verify(account),
        password: password.length < LENGTH_MIN ? i18nt('log_in_short_pw') : null,
      };
      setFaults(found);
      if (found.account || found.password) return;
      if (isAwsc && !awscInfo) void openCheck();
      else if (isProtocolAgreed) void login();
      else changeProtocolVisible(true);
    },
    agreeAndLogin() {
      changeProtocolVisible(false);
      changeProtocolAgreement(true);
      void login();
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
      const hideLoading = showLoading();
      const useId = isAwsc ? null : await signInForLocalMode(dispatch);
      hideLoading();
      navigateByRoot('LocalControlTipsPage', useId ? { useId } : {});
    },
  };
}
