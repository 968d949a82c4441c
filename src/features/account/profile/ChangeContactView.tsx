import { FormPage } from '@/ui/forms/FormPage';
import { SectionTextInput, type SectionTextInputProps } from '@/ui/forms/SectionTextInput';
import { SubText } from '@/ui/text/SubText';
import { VerifyCodeTextInput } from '../contact/VerifyCodeTextInput';
import type { ChangeContact } from './useChangeContact';

export interface ChangeContactViewProps extends Omit<SectionTextInputProps, 'value' | 'onChangeText'> {
  hint: string;
  page: ChangeContact;
}

/** Form for a new e-mail address or phone number with a verification code. */
export const ChangeContactView = ({ hint, page, ...accountInput }: ChangeContactViewProps) => (
  <FormPage canSubmit={page.isSaveEnabled} onSubmit={page.save}>
    <SubText preset="note">{hint}</SubText>
    <SectionTextInput
      autoFocus
      autoCapitalize="none"
      autoCorrect={false}
      maxLength={undefined}
      {...accountInput}
      {...page.accountInput}
    />
    <VerifyCodeTextInput {...page.codeInput} />
  </FormPage>
);
