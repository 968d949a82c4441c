import { useState } from 'react';
import { Keyboard } from 'react-native';
import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { logoutAccount, passwordCheck } from '@/domain/account/api/profile';
import { type Contact, OptionType, type SuccessPageParams } from '@/domain/account/model';
import { saveSessionEnd } from '@/domain/account/session/loginMemory';
import { leaveCancelledAccount } from '@/domain/account/session/signOut';
import { useEndingChange } from '@/domain/account/session/useEndingChange';
import { toLoginName } from '@/domain/account/transforms';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { followWrite, whileWaiting } from '@/store/lateWrites';
import { wait } from '@/store/waits';
import { useForm } from '@/ui/forms/useForm';
import { useCodeSending } from '../contact/useCodeSending';

const { CANCEL_IDENTITY_TYPE, OAUTH } = ApiConfig;

/** Cancels the account after checking the password and a code sent by phone or e-mail. */
export function useCancellation() {
  const dispatch = useAppDispatch();
  const sendEnding = useEndingChange();
  const { id, phone, phoneAreaCode, email } = useAppSelector(({ user }) => user);
  const [isEmailChosen, setEmailChosen] = useState(false);
  const { texts, change, propsOf, setFault, hooks } = useForm(
    { password: '', code: '' },
    { AUTH_INVALID_CAPTCHA: 'code', CAPTCHA_WRONG: 'code', CAPTCHA_EXPIRE: 'code' },
  );

  const isEmailInput = email ? isEmailChosen || !phone : false;
  const account = isEmailInput ? email : phone;
  const contact: Contact | null = account
    ? { isEmailInput, account, phonePrefix: phoneAreaCode ?? '' }
    : null;

  const { button, isSending, send } = useCodeSending({
    id: 'logout',
    captchaPurpose: OAUTH.CAPTCHA_PURPOSE_CONFIRM_CODE,
    hooks,
    onCode: (code) => change('code', code),
  });

  const sendText = i18nt('logout_account_send_verify_code');

  const cancelAccount = async () => {
    if (!contact) return;
    Keyboard.dismiss();
    // Once people have stopped waiting, the account is safe.
    const check = await wait((waiting) =>
      passwordCheck({ password: texts.password, ...whileWaiting(waiting, hooks) }),
    );
    if (!check?.isSuccess) return;
    if (check.data !== true) {
      setFault({ field: 'password', text: i18nt('logout_account_password_incorrect') });
      return;
    }
    const identity = {
      identifier: toLoginName(contact),
      identityType: isEmailInput ? CANCEL_IDENTITY_TYPE.EMAIL : CANCEL_IDENTITY_TYPE.PHONE,
    };
    let isRefused = false;
    await sendEnding({
      end: { text: i18nt('logout_account_success'), cancelledId: id, ...identity },
      hooks,
      async send(told) {
        const write = followWrite(told);
        const answer = await logoutAccount({
          userId: id ?? '',
          captcha: texts.code,
          ...identity,
          ...write.hooks,
        });
        isRefused = answer.isSuccess && !answer.data.cancelSuccess;
        return write.noteReason(answer);
      },
      async onDone() {
        if (isRefused) {
          await saveSessionEnd();
          HudUtil.showToast(i18nt('logout_account_refuse_title'));
          return;
        }
        await leaveCancelledAccount(dispatch, id);
        const params: SuccessPageParams = {
          title: i18nt('logout_account_success'),
          content: interpolate(i18nt('logout_account_success_content'), i18nt('app_name')),
          btnText: i18nt('logout_account_ok'),
          optionType: OptionType.LogoutAccount,
        };
        popToAndPushActionByRoot('Root', 'SuccessPage', { ...params });
      },
    });
  };

  return {
    contact,
    /** Only for accounts with both phone and e-mail address. */
    switchContact: phone && email ? () => setEmailChosen(!isEmailChosen) : undefined,
    passwordInput: propsOf('password'),
    codeInput: {
      ...propsOf('code'),
      sending: {
        ...button,
        beginText: sendText,
        endText: sendText,
        changeWithCount: (secondsLeft: number) => interpolate(i18nt('own_seconds'), secondsLeft),
        isPressEnable: Boolean(contact) && !isSending,
        pressAction() {
          addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_SECAPTCHA_BTN);
          if (contact) void send(contact);
        },
      },
    },
    isEnabled: Boolean(contact && texts.code) && texts.password.length >= AppConfig.PASSWROD.LENGTH_MIN,
    cancelAccount,
  };
}
