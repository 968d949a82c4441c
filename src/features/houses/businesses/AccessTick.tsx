import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { SubText } from '@/ui/text/SubText';

interface AccessTickProps {
  isOn: boolean;
  /** Name of the business, for screen readers. Needed where there are several. */
  whose?: string | null;
  onPress(): void;
}

/** Checkbox that lets a business see the house and its devices. */
export function AccessTick({ isOn, whose, onPress }: AccessTickProps) {
  const { appColor } = useUserInterfaceStyle();
  const text = i18nt('operation_service_5');
  return (
    <SubTouchableOpacity
      role="checkbox"
      aria-checked={isOn}
      aria-label={whose ? labelled(text, whose) : undefined}
      onPress={onPress}
      style={styles.row}
    >
      <Icon
        name={isOn ? 'checkon' : 'checkoff'}
        size={20}
        color={isOn ? appColor.mainTheme : appColor.text_tips}
      />
      <SubText preset="note" style={styles.text}>
        {text}
      </SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { flex: 1 },
});
