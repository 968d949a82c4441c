import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { AppColor } from '../../core/theme';
import { useUserInterfaceStyle } from '../../core/theme';
import { toReadable } from '../../core/theme/colors';
import { radius, space, TOUCH_SIZE } from '../../core/theme/layout';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { SubText, TextWeight } from '../text/SubText';
import { SubTouchableOpacity, type SubTouchableOpacityProps } from './SubTouchableOpacity';

const PRESETS = {
  /** What most people came for; one on a screen. */
  primary: { fill: 'mainTheme', text: 'basic_white' },
  /** The other choice beside a primary button. */
  secondary: { fill: 'button_grey', text: 'text_subtitle' },
  /** What cannot be taken back. */
  danger: { fill: 'status_error', text: 'basic_white' },
  /** The same beside a primary button, for what is there already. */
  dangerQuiet: { fill: 'card_bg_1', text: 'status_error' },
  /** A way out or aside, without weight. */
  text: { fill: 'transparent', text: 'mainTheme' },
  textQuiet: { fill: 'transparent', text: 'text_body' },
  textDanger: { fill: 'transparent', text: 'status_error' },
} satisfies Record<string, { fill: keyof AppColor; text: keyof AppColor }>;
export type ButtonPreset = keyof typeof PRESETS;

export interface ButtonProps {
  title: string;
  /** Off: the button is faded and does nothing. */
  enable?: boolean;
  onPress?(): void;
  preset?: ButtonPreset;
  /** An icon before the title. */
  icon?: IconName;
  /** Where the button stands: margins, width, share of a row. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function SubmitButton({
  title,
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
      disabled={!enable}
      // A handler with parameters of its own must not take the touch for one.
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
  /** What the button does, for screen readers. */
  label: string;
  size?: number;
  color?: string;
  onPress?: SubTouchableOpacityProps['onPress'];
  disabled?: boolean;
  /** For an icon that switches something: whether that is on. */
  isOn?: boolean;
  /** The shortest time (ms) between two taps; less for steppers. */
  interval?: number;
  /** -1: the keyboard passes it by. */
  tabIndex?: 0 | -1;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An icon to tap. The area around it is large enough for a finger, whatever the icon's size. */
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
  return (
    <SubTouchableOpacity
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={label}
      disabled={disabled}
      style={[styles.icon, disabled && styles.disabled, style]}
      {...rest}
    >
      <Icon name={name} size={size} color={color} />
    </SubTouchableOpacity>
  );
}

/** For buttons side by side: equal shares of the row, or a line for each when a title needs it. */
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
