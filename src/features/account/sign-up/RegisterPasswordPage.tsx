import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { getLengthHint } from '../password/passwordRules';
import { GuestPageView } from '../sign-in/GuestPageView';
import { useRegisterPasswordPage } from './useRegisterPasswordPage';

export function RegisterPasswordPage() {
  const { passwordInput, isRegisterEnabled, register } = useRegisterPasswordPage();
  return (
    <GuestPageView
      title={i18nt('register_password_1')}
      footer={
        <SubmitButton title={i18nt('register_password_3')} enable={isRegisterEnabled} onPress={register} />
      }
    >
      <SubTextInput
        placeholder={i18nt('register_password_2')}
        hint={getLengthHint()}
        autoFocus
        secureTextEntry
        autoComplete="new-password"
        maxLength={AppConfig.INPUT.TEXT_PASSWORD_LENGTH_MAX}
        onSubmitEditing={register}
        {...passwordInput}
      />
    </GuestPageView>
  );
}
