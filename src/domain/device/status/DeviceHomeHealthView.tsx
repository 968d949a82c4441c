import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor, toReadable } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { useIsStale } from '@/ui/states/staleness';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { DeviceHealthStatus, type DeviceStatusRow } from '../model/statuses';

export interface DeviceHomeHealthViewProps {
  /** From `parseDeviceAndHealthStatus`. */
  healthStatus?: DeviceStatusRow | null;
  /** Opens the device's alarms; see `useWayToAlarms`. */
  onAlarmPress?(): void;
  containerStyle?: StyleProp<ViewStyle>;
}

function explain() {
  addFirebaseLogEvent('device_state1_btn');
  void HudUtil.tell({ message: i18nt('device_health_status_tips') });
}

/** Shows whether a device has an alarm, and opens its alarms. */
export function DeviceHomeHealthView({
  healthStatus: known,
  onAlarmPress,
  containerStyle,
}: DeviceHomeHealthViewProps) {
  const { Health, LastHealth } = DeviceHealthStatus;
  const healthStatus = useIsStale() && known === Health ? LastHealth : known;
  const { appColor } = useUserInterfaceStyle();
  const color = healthStatus?.iconColor ? appColor[healthStatus.iconColor] : appColor.text_supplementary;
  const title = healthStatus?.title ? i18nt(healthStatus.title) : AppConfig.NO_DATA_SHOW;
  const chip = (
    <View style={[styles.chip, { backgroundColor: addAlphaToColor(color, 16) }]}>
      <View style={[styles.dot, { backgroundColor: toReadable(color, appColor.card_bg_1) }]} />
      <SubText preset="note" tone="strong" weight={TextWeight.MEDIUM}>
        {title}
      </SubText>
      {onAlarmPress && <Icon name="huisejiantou1" size={16} color={appColor.text_body} />}
    </View>
  );
  return (
    <View style={[styles.row, containerStyle]}>
      {onAlarmPress ? (
        <SubTouchableOpacity onPress={onAlarmPress} style={styles.touch}>
          {chip}
        </SubTouchableOpacity>
      ) : (
        <View style={styles.touch}>{chip}</View>
      )}
      <TouchableIconFont
        name="Question"
        size={20}
        label={i18nt('report_accumulate_tips0')}
        onPress={explain}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  touch: { minHeight: TOUCH_SIZE, justifyContent: 'center', flexShrink: 1 },
  chip: {
    minHeight: 32,
    // All states have the same width, so that the question mark stays in place.
    minWidth: 112,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    borderRadius: radius.round,
  },
  dot: { width: 8, height: 8, borderRadius: radius.round },
});
