import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { space, TOUCH_SIZE } from '../../core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { SubText } from '../text/SubText';

interface StaleLineProps {
  /** Time of the values. */
  time?: string;
  onRetry?(): void;
}

/** Says that the shown values are outdated because newer ones could not be loaded. */
export function StaleLine({ time, onRetry }: StaleLineProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.line}>
      <Icon name="chongdianjilu" size={16} color={appColor.status_warning} />
      <SubText preset="caption" tone="normal" style={styles.text}>
        {[i18nt('own_not_updated'), time && `${i18nt('device_detail_list_8')} ${time}`]
          .filter(Boolean)
          .join(' · ')}
      </SubText>
      {onRetry && (
        <SubTouchableOpacity onPress={() => onRetry()} style={styles.retry}>
          <SubText preset="caption" tone="accent">
            {i18nt('retry')}
          </SubText>
        </SubTouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { flex: 1 },
  retry: { minHeight: TOUCH_SIZE, minWidth: TOUCH_SIZE, alignItems: 'flex-end', justifyContent: 'center' },
});
