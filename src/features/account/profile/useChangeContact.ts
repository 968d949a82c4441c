import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { ApiConfig } from '@/config/ApiConfig';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { RegexRules } from '@/config/patterns';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { isRegionInChinaByCode } from '@/core/values/regions';
import type { PhoneArea } from '@/domain/places/model';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { useCodeSending } from '../contact/useCodeSending';
import { checkIsVerCodeComplete, verifyContact } from '../contact/verify';
import { useSavedUser } from './useSavedUser';

const EMAIL = {
  changeTitle: 'account_text20',
  bindTitle: 'account_text21',
  countDownId: 'changeEmail',
  event: EventNameType.MINE_ACCOUNT_CAPTCHA2_BTN,
} as const;
const PHONE = {
  changeTitle: 'account_text22',
  bindTitle: 'account_text23',
  countDownId: 'changePhone',
  event: EventNameType.MINE_ACCOUNT_CAPTCHA1_BTN,
} as const;

/** Field that each error of the service belongs to. */
const REFUSALS = {
  AUTH_INVALID_CAPTCHA: 'code',
  CAPTCHA_WRONG: 'code',
  CAPTCHA_EXPIRE: 'code',
  EMAIL_FORMAT_ERROR: 'account',
  EMAIL_ALREADY_REGISTED: 'account',
  PHONE_FORMAT_ERROR: 'account',
  PHONE_NUMBER_ALREADY_REGISTED: 'account',
  ACCOUNT_ALREADY_REGISTED: 'account',
  ACCOUNT_ALREADY_BINDED: 'account',
} as const;

/** Do not send codes to numbers that the service rejects. */
function verifyNumber(phone: string, { areaCode }: PhoneArea): string | null {
  const { chineseMobileRegx, foreignMobileRegx } = RegexRules;
  const pattern = isRegionInChinaByCode(areaCode) ? chineseMobileRegx : foreignMobileRegx;
  return pattern.test(phone) ? null : i18nt('account_text36');
}

/** Changes the account's e-mail address or phone number, after verifying it with a code. */
export function useChangeContact(isEmailInput: boolean, phoneArea?: PhoneArea | null) {
  const { changeTitle, bindTitle, countDownId, event } = isEmailInput ? EMAIL : PHONE;
  const navigation = useNavigation();
  const ask = useAsk();
  const updateSavedUser = useSavedUser();
  const isBound = useAppSelector(({ user }) => Boolean(isEmailInput ? user.email : user.phone));
  const [title] = useState(i18nt(isBound ? changeTitle : bindTitle));
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const { texts, change, propsOf, setFault, hooks } = useForm({ account: '', code: '' }, REFUSALS);
  const account = texts.account.trim();
  const phonePrefix = phoneArea?.phonePrefix;
  const contact = { isEmailInput, account, phonePrefix };
  const fault = verifyContact(contact) ?? (phoneArea ? verifyNumber(account, phoneArea) : null);
  const tellFault = () => setFault(fault ? { field: 'account', text: fault } : null);

  const { button, isSending, send } = useCodeSending({
    id: countDownId,
    captchaPurpose: ApiConfig.OAUTH.CAPTCHA_PURPOSE_BIND,
    hooks,
    onCode: (code) => change('code', code),
  });
  const sendCode = () => {
    addFirebaseLogEvent(event);
    tellFault();
    if (!fault) void send(contact);
  };

  const save = async () => {
    Keyboard.dismiss();
    tellFault();
    if (fault) return;
    const proof = { captcha: texts.code, isShowLoading: true, ...hooks };
    const answer = isEmailInput
      ? await ask(EffectActions.REQUEST_EDIT_USER_EMAIL, { email: account, ...proof })
      : await ask(EffectActions.REQUEST_EDIT_USER_PHONE, {
          phone: account,
          countryCode: phonePrefix ?? '',
          ...proof,
        });
    if (!answer?.isSuccess) return;
    updateSavedUser(
      isEmailInput ? { email: account } : { phone: account, phoneAreaCode: phonePrefix ?? null },
    );
    navigation.goBack();
  };

  const isReady = isEmailInput ? !fault : Boolean(phonePrefix && account);
  return {
    accountInput: { ...propsOf('account'), onBlur: () => account && tellFault() },
    codeInput: {
      ...propsOf('code'),
      sending: { ...button, isPressEnable: isReady && !isSending, pressAction: sendCode },
    },
    isSaveEnabled: isReady && checkIsVerCodeComplete(texts.code),
    save,
  };
}
export type ChangeContact = ReturnType<typeof useChangeContact>;
