import { i18nt } from '../../../core/i18n';
import { SubmitButton } from '../../../ui/buttons';
import { PageView } from '../../../ui/PageView';
import { SectionTextInput } from '../views/SectionTextInput';
import { useChangePasswordPage } from './useChangePasswordPage';

export function ChangePasswordPage() {
  const { save, propsOf } = useChangePasswordPage();
  return (
    <PageView footer={<SubmitButton title={i18nt('save')} onPress={save} />}>
      <SectionTextInput
        title={i18nt('change_password_1')}
        secureTextEntry
        autoComplete="current-password"
        {...propsOf('old')}
      />
      <SectionTextInput
        title={i18nt('change_password_2')}
        secureTextEntry
        autoComplete="new-password"
        {...propsOf('password')}
      />
      <SectionTextInput
        title={i18nt('change_password_3')}
        secureTextEntry
        autoComplete="new-password"
        onSubmitEditing={save}
        {...propsOf('repetition')}
      />
    </PageView>
  );
}
