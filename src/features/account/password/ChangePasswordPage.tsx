import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { i18nt } from '@/core/i18n';
import { FormPage } from '@/ui/forms/FormPage';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { getLengthHint } from './passwordRules';
import { useChangePasswordPage } from './useChangePasswordPage';

export function ChangePasswordPage() {
  const { save, propsOf } = useChangePasswordPage();
  const password = useRef<TextInput>(null);
  const repetition = useRef<TextInput>(null);
  return (
    <FormPage onSubmit={save}>
      <SectionTextInput
        title={i18nt('change_password_1')}
        secureTextEntry
        autoComplete="current-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
        {...propsOf('old')}
      />
      <SectionTextInput
        ref={password}
        title={i18nt('change_password_2')}
        secureTextEntry
        autoComplete="new-password"
        hint={getLengthHint()}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repetition.current?.focus()}
        {...propsOf('password')}
      />
      <SectionTextInput
        ref={repetition}
        title={i18nt('change_password_3')}
        secureTextEntry
        autoComplete="new-password"
        onSubmitEditing={save}
        {...propsOf('repetition')}
      />
    </FormPage>
  );
}
