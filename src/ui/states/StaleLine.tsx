import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { SubText } from '../text/SubText';

interface StaleLineProps {
  /** Default: the newer ones could not be loaded. */
  reason?: TextKey;
  icon?: IconName;
  /** Time of the values. */
  time?: string;
  onRetry?(): void;
}

/** Says that the shown values are outdated, and why. */
export function StaleLine({
  reason = 'own_not_updated',
  icon = 'chongdianjilu',
  time,
  onRetry,
}: StaleLineProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.line, onRetry && styles.touch]}>
      <Icon name={icon} size={16} color={appColor.status_warning} />
      <SubText preset="caption" tone="normal" style={styles.text}>
        {[i18nt(reason), time && `${i18nt('device_detail_list_8')} ${time}`].filter(Boolean).join(' · ')}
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
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  touch: { minHeight: TOUCH_SIZE },
  text: { flex: 1 },
  retry: { minHeight: TOUCH_SIZE, minWidth: TOUCH_SIZE, alignItems: 'flex-end', justifyContent: 'center' },
});
