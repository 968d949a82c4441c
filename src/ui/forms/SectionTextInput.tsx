import { AppConfig } from '../../config/AppConfig';
import { i18nt } from '../../core/i18n';
import { Field } from './Field';
import { SubTextInput, type SubTextInputProps } from './SubTextInput';

export interface SectionTextInputProps extends SubTextInputProps {
  title: string;
}

/** A named field of a form. */
export const SectionTextInput = ({ title, ...input }: SectionTextInputProps) => (
  <Field title={title}>
    <SubTextInput
      aria-label={title}
      placeholder={i18nt('required')}
      maxLength={AppConfig.INPUT.TEXT_LENGTH_MAX}
      {...input}
    />
  </Field>
);
