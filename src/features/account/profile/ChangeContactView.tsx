import { i18nt } from '../../../core/i18n';
import { SubmitButton } from '../../../ui/controls/buttons';
import { SectionTextInput, type SectionTextInputProps } from '../../../ui/forms/SectionTextInput';
import { PageView } from '../../../ui/page/PageView';
import { SubText } from '../../../ui/text/SubText';
import { VerifyCodeTextInput } from '../contact/VerifyCodeTextInput';
import type { ChangeContact } from './useChangeContact';

export interface ChangeContactViewProps extends Omit<SectionTextInputProps, 'value' | 'onChangeText'> {
  hint: string;
  page: ChangeContact;
}

/** A new address or number, the code that was sent there, and the button to save. */
export const ChangeContactView = ({ hint, page, ...accountInput }: ChangeContactViewProps) => (
  <PageView footer={<SubmitButton title={i18nt('save')} enable={page.isSaveEnabled} onPress={page.save} />}>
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
  </PageView>
);
