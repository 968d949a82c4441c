import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { Field, type FieldProps } from './Field';
import { SubTextInput, type SubTextInputProps } from './SubTextInput';

export interface SectionTextInputProps extends SubTextInputProps, Pick<FieldProps, 'title' | 'besideTitle'> {}

/** Labelled text field of a form. */
export const SectionTextInput = ({ title, besideTitle, ...input }: SectionTextInputProps) => (
  <Field title={title} besideTitle={besideTitle}>
    <SubTextInput
      aria-label={title}
      placeholder={i18nt('required')}
      maxLength={AppConfig.INPUT.TEXT_LENGTH_MAX}
      {...input}
    />
  </Field>
);
