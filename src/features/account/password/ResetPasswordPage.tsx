import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { GuestPageView } from '../sign-in/GuestPageView';
import { OperationStepView } from './OperationStepView';
import { getLengthHint } from './passwordRules';
import { useResetPasswordPage } from './useResetPasswordPage';

const passwordInput = {
  secureTextEntry: true,
  autoComplete: 'new-password',
  maxLength: AppConfig.INPUT.TEXT_PASSWORD_LENGTH_MAX,
} as const;

export function ResetPasswordPage() {
  const { propsOf, isSaveEnabled, save } = useResetPasswordPage();
  const repetition = useRef<TextInput>(null);
  return (
    <GuestPageView
      title={i18nt('log_in_forgot_password')}
      footer={<SubmitButton title={i18nt('forgot_password_15')} enable={isSaveEnabled} onPress={save} />}
    >
      <OperationStepView titleList={[i18nt('forgot_password_2'), i18nt('forgot_password_3')]} nowStep={1} />
      <SubTextInput
        placeholder={i18nt('forgot_password_13')}
        hint={getLengthHint()}
        autoFocus
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repetition.current?.focus()}
        {...passwordInput}
        {...propsOf('password')}
      />
      <SubTextInput
        ref={repetition}
        placeholder={i18nt('forgot_password_14')}
        onSubmitEditing={save}
        {...passwordInput}
        {...propsOf('repetition')}
      />
    </GuestPageView>
  );
}
