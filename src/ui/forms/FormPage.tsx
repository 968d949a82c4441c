import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '../controls/buttons';
import { useLeaveGuard } from '../leaving/useLeaveGuard';
import { PageView, type PageViewProps } from '../page/PageView';

export interface FormPageProps extends Omit<PageViewProps, 'footer' | 'isTab' | 'refreshControl'> {
  /** Default: "Save". */
  submitText?: string;
  /** Use `secondary` if the main action of the page is another one. */
  submitPreset?: 'primary' | 'secondary';
  /** False while something required is missing. */
  canSubmit?: boolean;
  /** The button is disabled until the returned promise settles. */
  onSubmit(): unknown;
  /** A second button, for another way to finish. */
  aside?: { text: string; onPress(): void };
  /** Adds a button to delete the record. Ask for confirmation in the handler. */
  onDelete?(): void;
  /**
   * Unsaved input, if there is any: people are then asked before they leave. Only for input that takes long to enter
   * again. See `useLeaveGuard`.
   */
  unsaved?: unknown;
}

/** A page with fields and a submit button, which the keyboard never covers. */
export function FormPage({
  submitText = i18nt('save'),
  submitPreset,
  canSubmit = true,
  onSubmit,
  aside,
  onDelete,
  unsaved,
  style,
  children,
  ...page
}: FormPageProps) {
  const [isSubmitting, setSubmitting] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const submit = async () => {
    Keyboard.dismiss();
    setSubmitting(true);
    try {
      await onSubmit();
    } finally {
      setSubmitting(false);
      setAttempt((former) => former + 1);
    }
  };
  // No question while submitting: the page may close by itself after saving.
  useLeaveGuard(!isSubmitting && unsaved);
  return (
    <PageView
      {...page}
      attempt={attempt}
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
  // Long titles wrap to a line of their own.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  aside: { flexGrow: 1, maxWidth: '100%' },
  submit: { flexGrow: 2, maxWidth: '100%' },
});
