import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { space } from '../../core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import { PageView, type PageViewProps } from '../page/PageView';
import { useLeaveGuard } from '../page/useLeaveGuard';

export interface FormPageProps extends Omit<PageViewProps, 'footer' | 'isTab' | 'refreshControl'> {
  /** "Save" unless given. */
  submitText?: string;
  /** Quiet while the page's next step is another one. */
  submitPreset?: 'primary' | 'secondary';
  /** Off while something required is missing. */
  canSubmit?: boolean;
  /** The button rests until this has ended. */
  onSubmit(): unknown;
  /** Another way out of the form, beside the button. */
  aside?: { text: string; onPress(): void };
  /** Offers to delete what the form is about; the question before it is the owner's. */
  onDelete?(): void;
  /** Whether input would be lost: then people are asked before they leave. */
  isChanged?: boolean;
}

/** Named fields, and below them the one button that the form ends in; the keyboard never covers it. */
export function FormPage({
  submitText = i18nt('save'),
  submitPreset,
  canSubmit = true,
  onSubmit,
  aside,
  onDelete,
  isChanged = false,
  style,
  children,
  ...page
}: FormPageProps) {
  const [isSubmitting, setSubmitting] = useState(false);
  const submit = async () => {
    Keyboard.dismiss();
    setSubmitting(true);
    try {
      await onSubmit();
    } finally {
      setSubmitting(false);
    }
  };
  // A form that leaves by itself, having saved, has nothing to lose.
  useLeaveGuard(isChanged && !isSubmitting);
  return (
    <PageView
      {...page}
      style={[styles.fields, style]}
      footer={
        <View style={styles.buttons}>
          {onDelete && (
            <SubmitButton
              preset="dangerQuiet"
              title={i18nt('delete')}
              enable={!isSubmitting}
              onPress={onDelete}
              style={styles.aside}
            />
          )}
          {aside && (
            <SubmitButton
              preset="secondary"
              title={aside.text}
              enable={!isSubmitting}
              onPress={aside.onPress}
              style={styles.aside}
            />
          )}
          <SubmitButton
            preset={submitPreset}
            title={submitText}
            enable={canSubmit && !isSubmitting}
            onPress={submit}
            style={styles.submit}
          />
        </View>
      }
    >
      {children}
    </PageView>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.l },
  // A long title takes a line of its own.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  aside: { flexGrow: 1, maxWidth: '100%' },
  submit: { flexGrow: 2, maxWidth: '100%' },
});
