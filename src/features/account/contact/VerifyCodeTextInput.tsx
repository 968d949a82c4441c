import { i18nt } from '../../../core/i18n';
import { SectionTextInput } from '../../../ui/forms/SectionTextInput';
import type { SubTextInputProps } from '../../../ui/forms/SubTextInput';
import { CountDownButton, type CountDownButtonProps } from './CountDownButton';

export interface VerifyCodeTextInputProps extends SubTextInputProps {
  /** The button that sends the code. */
  sending: CountDownButtonProps;
}

/** A verification code, and the way to get one. */
export const VerifyCodeTextInput = ({ sending, onChangeText, ...input }: VerifyCodeTextInputProps) => (
  <SectionTextInput
    title={i18nt('account_text37')}
    placeholder={i18nt('account_text39')}
    autoComplete="one-time-code"
    autoCorrect={false}
    inputMode="numeric"
    clearVisible={false}
    RightComponent={<CountDownButton {...sending} />}
    // Pasted codes often bring blanks along.
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ''))}
    {...input}
  />
);
