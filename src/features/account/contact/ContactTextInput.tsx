import { SubTextInput, type SubTextInputProps } from '@/ui/forms/SubTextInput';
import { PhoneAreaPicker } from './PhoneAreaPicker';
import type { ContactForm } from './useContactForm';

type ContactTextInputProps = { form: ContactForm } & Omit<SubTextInputProps, 'value' | 'onChangeText'>;

/** Field for an e-mail address or a phone number. */
export const ContactTextInput = ({ form, ...input }: ContactTextInputProps) => (
  <SubTextInput
    key={String(form.isEmailInput)}
    autoCapitalize="none"
    autoCorrect={false}
    LeftComponent={!form.isEmailInput && <PhoneAreaPicker {...form.phoneAreaPicker} />}
    {...input}
    {...form.accountInput}
  />
);
