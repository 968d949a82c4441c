import { i18nt } from '@/core/i18n';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import type { SubTextInputProps } from '@/ui/forms/SubTextInput';
import { CountDownButton, type CountDownButtonProps } from './CountDownButton';

export interface VerifyCodeTextInputProps extends SubTextInputProps {
  /** Button that sends the code. */
  sending: CountDownButtonProps;
}

/** Field for a verification code, with the button that sends one. */
export const VerifyCodeTextInput = ({ sending, onChangeText, ...input }: VerifyCodeTextInputProps) => (
  <SectionTextInput
    title={i18nt('account_text37')}
    placeholder={i18nt('account_text39')}
    autoComplete="one-time-code"
    autoCorrect={false}
    inputMode="numeric"
    clearVisible={false}
    RightComponent={<CountDownButton {...sending} />}
    // Pasted codes often contain spaces.
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ''))}
    {...input}
  />
);
