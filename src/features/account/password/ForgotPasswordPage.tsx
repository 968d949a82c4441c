import { i18nt } from '@/core/i18n';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { ContactTextInput } from '../contact/ContactTextInput';
import { CountDownButton } from '../contact/CountDownButton';
import { DataCenterView } from '../sign-in/DataCenterView';
import { GuestPageView } from '../sign-in/GuestPageView';
import { OperationStepView } from './OperationStepView';
import { useForgotPasswordPage } from './useForgotPasswordPage';

export function ForgotPasswordPage() {
  const { form, sending, switchMode, isNextEnabled, goOn } = useForgotPasswordPage();
  const { isEmailInput } = form;
  return (
    <GuestPageView
      title={i18nt('forgot_password_1')}
      footer={<SubmitButton title={i18nt('forgot_password_11')} enable={isNextEnabled} onPress={goOn} />}
      otherWay={
        <CancelButton
          title={i18nt(isEmailInput ? 'forgot_password_type_phone' : 'forgot_password_type_email')}
          onPress={switchMode}
        />
      }
    >
      <OperationStepView titleList={[i18nt('forgot_password_2'), i18nt('forgot_password_3')]} nowStep={0} />
      <DataCenterView />
      <ContactTextInput
        form={form}
        placeholder={i18nt(isEmailInput ? 'forgot_password_4' : 'forgot_password_5')}
      />
      <SubTextInput
        placeholder={i18nt(isEmailInput ? 'forgot_password_6' : 'forgot_password_7')}
        inputMode="numeric"
        autoComplete="one-time-code"
        clearVisible={false}
        onSubmitEditing={goOn}
        RightComponent={<CountDownButton {...sending} />}
        {...form.codeInput}
      />
    </GuestPageView>
  );
}
