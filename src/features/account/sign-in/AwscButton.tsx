import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { SubText } from '@/ui/text/SubText';

/** Opens the human check and shows whether it was passed. */
export function AwscButton({ checked, onPress }: { checked: boolean; onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const [fill, line, title] = checked
    ? [appColor.awscCheckedBgColor, appColor.awscCheckedBorderColor, appColor.awscCheckedTitleColor]
    : [appColor.awscUncheckBgColor, appColor.awscUncheckBorderColor, appColor.awscUncheckTitleColor];
  return (
    <SubTouchableOpacity
      onPress={onPress}
      style={[styles.button, { backgroundColor: fill, borderColor: line }]}
    >
      <Icon name={checked ? 'Subtract' : 'verify'} size={18} color={title} />
      <SubText color={title} style={styles.title}>
        {i18nt(checked ? 'awsc_button_2' : 'awsc_button_1')}
      </SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: TOUCH_SIZE + space.xs,
    padding: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderWidth: 1,
    borderRadius: radius.card,
  },
  title: { flexShrink: 1, textAlign: 'center' },
});
