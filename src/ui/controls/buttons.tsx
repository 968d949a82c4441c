import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { SubText, TextWeight } from '../text/SubText';
import { SubTouchableOpacity, type SubTouchableOpacityProps } from './SubTouchableOpacity';

const PRESETS = {
  /** The main action. Use one per screen. */
  primary: { fill: 'mainTheme', text: 'basic_white' },
  /** The alternative beside a primary button. */
  secondary: { fill: 'button_grey', text: 'text_subtitle' },
  /** For actions that cannot be undone. */
  danger: { fill: 'status_error', text: 'basic_white' },
  /** A quieter form, beside a primary button. */
  dangerQuiet: { fill: 'card_bg_1', text: 'status_error' },
  /** For leaving or skipping. */
  text: { fill: 'transparent', text: 'mainTheme' },
  textQuiet: { fill: 'transparent', text: 'text_body' },
  textDanger: { fill: 'transparent', text: 'status_error' },
} satisfies Record<string, { fill: ColorName; text: ColorName }>;
export type ButtonPreset = keyof typeof PRESETS;

export interface ButtonProps {
  title: string;
  /** For buttons in lists: title and subject, for screen readers. */
  label?: string;
  /** False fades the button and disables it. */
  enable?: boolean;
  onPress?(): void;
  preset?: ButtonPreset;
  /** Shown before the title. */
  icon?: IconName;
  /** For margins and width. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function SubmitButton({
  title,
  label,
  enable = true,
  onPress,
  preset = 'primary',
  icon,
  style,
  testID,
}: ButtonProps) {
  const { appColor } = useUserInterfaceStyle();
  const color = appColor[PRESETS[preset].text];
  return (
    <SubTouchableOpacity
      aria-label={label}
      disabled={!enable}
      // Do not pass the event on: the handler may have parameters of its own.
      onPress={onPress && (() => onPress())}
      testID={testID}
      style={[
        styles.button,
        { backgroundColor: toReadable(appColor[PRESETS[preset].fill], color) },
        !enable && styles.disabled,
        style,
      ]}
    >
      {icon && <Icon name={icon} size={18} color={color} />}
      <SubText weight={TextWeight.MEDIUM} color={color} style={styles.title}>
        {title}
      </SubText>
    </SubTouchableOpacity>
  );
}

export const CancelButton = (props: Omit<ButtonProps, 'preset'>) => <SubmitButton {...props} preset="text" />;

export interface TouchableIconFontProps {
  name: IconName;
  /** Action of the button, for screen readers. */
  label: string;
  size?: number;
  color?: string;
  onPress?: SubTouchableOpacityProps['onPress'];
  disabled?: boolean;
  /** For toggles: whether it is on. */
  isOn?: boolean;
  /** Minimum milliseconds between two taps. Steppers use less. */
  interval?: number;
  /** -1 removes the button from the keyboard's order. */
  tabIndex?: 0 | -1;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An icon button. Its touch area is always large enough for a finger. */
export function TouchableIconFont({
  name,
  label,
  size,
  color,
  disabled,
  isOn,
  style,
  ...rest
}: TouchableIconFontProps) {
  const { appColor } = useUserInterfaceStyle();
  // Question marks are less prominent than the things they explain.
  const usual = name === 'Question' ? appColor.text_supplementary : undefined;
  return (
    <SubTouchableOpacity
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={label}
      disabled={disabled}
      style={[styles.icon, disabled && styles.disabled, style]}
      {...rest}
    >
      <Icon name={name} size={size} color={color ?? usual} />
    </SubTouchableOpacity>
  );
}

/** Styles for buttons side by side. They share the row equally, or get a line each if a title is long. */
export const buttonRow = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.m },
  button: { flexGrow: 1, minWidth: '47%', maxWidth: '100%' },
});

const styles = StyleSheet.create({
  button: {
    minHeight: TOUCH_SIZE + space.xs,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  title: { textAlign: 'center', flexShrink: 1 },
  disabled: { opacity: 0.4 },
  icon: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
