import { createContext, type ReactNode, type RefObject, useContext, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { useScrollToFault, useScrollToNewField } from '../page/scrollIntoView';
import { SubText } from '../text/SubText';

export interface FieldProps {
  title: string;
  /** Shown after the label, such as an explanation or a link. */
  besideTitle?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The whole field, with its label. */
const FieldContext = createContext<RefObject<View | null> | null>(null);

/** A field with its label above, where it stays visible while people type. */
export function Field({ title, besideTitle, style, children }: FieldProps) {
  const field = useRef<View>(null);
  useScrollToNewField(field);
  return (
    <View ref={field} style={[styles.field, style]}>
      <View style={styles.label}>
        <SubText preset="note" aria-hidden style={styles.title}>
          {title}
        </SubText>
        {besideTitle}
      </View>
      <FieldContext value={field}>{children}</FieldContext>
    </View>
  );
}

/** `hint` shows as long as there is no error. */
export function FieldError({ text, hint }: { text?: string; hint?: string }) {
  const own = useRef<View>(null);
  useScrollToFault(text, useContext(FieldContext) ?? own);
  return text || hint ? (
    <View ref={own} style={styles.error}>
      <SubText preset="caption" {...(text && { tone: 'danger', role: 'alert' })}>
        {text || hint}
      </SubText>
    </View>
  ) : null;
}

/** Frame of all fields, for typing and for choosing. */
export const fieldFrame = {
  minHeight: TOUCH_SIZE + space.xs,
  paddingLeft: space.m,
  paddingRight: space.xs,
  borderWidth: 1,
  borderRadius: radius.card,
};

const styles = StyleSheet.create({
  field: { gap: space.xs },
  label: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  title: { flexShrink: 1 },
  error: { marginTop: space.xs, marginHorizontal: space.m },
});
