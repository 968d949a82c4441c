import { StyleSheet } from 'react-native';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { TOUCH_SIZE } from '@/core/theme/layout';
import { Icon } from '../icons/Icon';
import { SubTouchableOpacity } from './SubTouchableOpacity';

const SIGN = 22;

export interface CheckBoxProps {
  isChecked: boolean;
  /** Sentence beside the box, for screen readers. */
  label: string;
  onPress(): void;
}

/** Checkbox in front of a sentence that people agree to. */
export function CheckBox({ isChecked, label, onPress }: CheckBoxProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTouchableOpacity
      role="checkbox"
      aria-checked={isChecked}
      aria-label={label}
      interval={0}
      onPress={onPress}
      // Aligns the box with the content above.
      style={[styles.box, { marginLeft: (setFontSize(SIGN) - TOUCH_SIZE) / 2 }]}
    >
      <Icon
        name={isChecked ? 'checkon' : 'checkoff'}
        size={SIGN}
        color={isChecked ? appColor.mainTheme : appColor.text_tips}
      />
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
