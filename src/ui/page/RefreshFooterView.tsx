import { StyleSheet } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { CommonLoadingView } from '../states/loading';
import { SubText } from '../text/SubText';

export interface RefreshFooterViewProps {
  refreshing?: boolean;
  /** Time of the last refresh. */
  refreshLabel?: string;
  onPress?(): void;
}

/** Last line of pages with values. Shows their time, or that new ones are loading. */
export function RefreshFooterView({
  refreshing,
  refreshLabel = AppConfig.NO_DATA_SHOW,
  onPress,
}: RefreshFooterViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTouchableOpacity
      interval={0}
      onPress={onPress}
      role={onPress ? 'button' : 'none'}
      tabIndex={onPress ? 0 : -1}
      style={styles.footer}
    >
      {refreshing ? (
        <CommonLoadingView iconName="a-refeshtime" size={16} color={appColor.text_supplementary} />
      ) : (
        refreshLabel !== '' && <Icon name="shijian" size={16} color={appColor.text_supplementary} />
      )}
      <SubText preset="caption">{refreshing ? i18nt('refresh_loading') : refreshLabel}</SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  footer: {
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
});
