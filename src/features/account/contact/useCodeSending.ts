import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { getIsSupportDebug } from '@/core/settings';
import type { Contact } from '@/domain/account/model';
import { toLoginName } from '@/domain/account/transforms';
import { sendWithCheck } from '@/domain/cloud/human-check/humanCheck';
import { useAwsc } from '@/domain/cloud/human-check/useAwsc';
import type { FailureHooks, Result } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import type { CountDownHandle } from './CountDownButton';

interface CodeSending {
  /** Identifies the countdown. */
  id: string;
  /** Purpose of the code, for signed-in users. */
  captchaPurpose?: string;
  /** Type of request, for people who are not signed in. */
  type?: typeof EffectActions.REQUEST_VER_CODE_4_REGISTER | typeof EffectActions.REQUEST_VER_CODE_4_FORGOT;
  hooks: FailureHooks;
  /** Called if the service returns the code, which only test services do. */
  onCode(code: string): void;
}

/** Sends verification codes, with the human check that the service may require. */
export function useCodeSending({ id, captchaPurpose = '', type, hooks, onCode }: CodeSending) {
  const ask = useAsk();
  const { check } = useAwsc();
  const countDown = useRef<CountDownHandle>(null);
  const [isSending, setSending] = useState(false);

  return {
    /** Props for the button. Add `isPressEnable` and `pressAction`. */
    button: { ref: countDown, id },
    isSending,
    /** Resolves to true if a code was sent. */
    async send(contact: Contact): Promise<boolean> {
      Keyboard.dismiss();
      setSending(true);
      const to = toLoginName(contact);
      const answer = await sendWithCheck((awscInfo): Promise<Result<unknown> | null> => {
        if (type) return ask(type, { ...contact, awscInfo, ...hooks });
        const asked = { captchaPurpose, awscInfo, isShowLoading: true, ...hooks };
        return contact.isEmailInput
          ? ask(EffectActions.REQUEST_SEND_EMAIL_VERIFY_CODE, { email: to, ...asked })
          : ask(EffectActions.REQUEST_SEND_PHONE_VERIFY_CODE, { phone: to, ...asked });
      }, check);
      setSending(false);
      if (!answer?.isSuccess) return false;
      countDown.current?.startCountDown();
      if (getIsSupportDebug() && typeof answer.data === 'string' && answer.data) onCode(answer.data);
      return true;
    },
  };
}
