import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius, space, TOUCH_SIZE } from '../../core/theme/layout';
import { SubText } from '../text/SubText';

export interface FieldProps {
  title: string;
  /** Shown after the label, such as an explanation or a link. */
  besideTitle?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A field with its label above, where it stays visible while people type. */
export const Field = ({ title, besideTitle, style, children }: FieldProps) => (
  <View style={[styles.field, style]}>
    <View style={styles.label}>
      <SubText preset="note" aria-hidden style={styles.title}>
        {title}
      </SubText>
      {besideTitle}
    </View>
    {children}
  </View>
);

export const FieldError = ({ text }: { text?: string }) =>
  text ? (
    <SubText preset="caption" tone="danger" role="alert" style={styles.error}>
      {text}
    </SubText>
  ) : null;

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
