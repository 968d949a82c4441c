import { StyleSheet } from 'react-native';
import { radius, space } from '@/core/theme/layout';
import { SubTouchableOpacity, type SubTouchableOpacityProps } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { SubText } from '@/ui/text/SubText';

interface EditOptButtonProps extends Pick<SubTouchableOpacityProps, 'onPress' | 'style'> {
  optName: string;
  iconName: IconName;
  color: string;
  fontSize: number;
  /** When false it ignores taps; the colour is up to the caller. */
  enable?: boolean;
  /** For a button that switches something: whether that is on. */
  isOn?: boolean;
}

/** An icon and its name in the bar below the plan. */
export const EditOptButton = ({
  optName,
  iconName,
  color,
  fontSize,
  enable = true,
  isOn,
  style,
  onPress,
}: EditOptButtonProps) => (
  <SubTouchableOpacity
    aria-pressed={isOn}
    disabled={!enable}
    onPress={onPress}
    style={[styles.button, style]}
  >
    <Icon name={iconName} size={24} color={color} />
    <SubText preset="caption" color={color} style={[styles.name, { fontSize, lineHeight: fontSize * 1.4 }]}>
      {optName}
    </SubText>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    minHeight: 64,
    paddingVertical: space.s,
    alignItems: 'center',
    gap: space.xs,
    borderRadius: radius.control,
  },
  name: { textAlign: 'center' },
});
