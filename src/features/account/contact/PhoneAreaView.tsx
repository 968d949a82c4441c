import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import type { PhoneArea } from '@/domain/places/model';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { VerticalDivideLine } from '@/ui/page/dividers';
import { SubText } from '@/ui/text/SubText';

export interface PhoneAreaViewProps {
  area?: PhoneArea | null;
  onPress(): void;
}

/** Phone prefix at the left end of a phone number's field. */
export function PhoneAreaView({ area, onPress }: PhoneAreaViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const prefix = area?.phonePrefix && `+${area.phonePrefix}`;
  return (
    <SubTouchableOpacity onPress={onPress} style={styles.area}>
      <SubText>{prefix ? [area.areaCode, prefix].filter(Boolean).join(' ') : i18nt('to_select')}</SubText>
      <Icon name="sppinerzhankai" size={16} color={appColor.text_supplementary} />
      <VerticalDivideLine style={styles.line} />
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  area: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  line: { alignSelf: 'center', height: 24, marginHorizontal: space.xs },
});
