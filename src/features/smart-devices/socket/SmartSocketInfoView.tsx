import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import type { DeviceStatusRow } from '@/domain/device/model/statuses';
import { DeviceHomeHealthView } from '@/domain/device/status/DeviceHomeHealthView';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { CommonLoadingView } from '@/ui/states/loading';
import { useIsStale } from '@/ui/states/staleness';
import { SubText } from '@/ui/text/SubText';

interface SmartSocketInfoViewProps {
  switchOn: boolean;
  isOnline: boolean;
  /** A switch order is pending. */
  isSetting: boolean;
  healthStatus: DeviceStatusRow | null;
  /** Without it the button only tells the state. */
  onSwitchPress?(): void;
  onAlarmPress?(): void;
}

/** Labels for the current state, or for the one the socket is changing to. */
const TITLES: Record<'still' | 'setting', [on: TextKey, off: TextKey]> = {
  still: ['smart_socket_switch_off', 'smart_socket_switch_on'],
  setting: ['smart_socket_switch_on_ing', 'smart_socket_switch_off_ing'],
};

/** The socket with its large on/off button. */
export function SmartSocketInfoView({
  switchOn,
  isOnline,
  isSetting,
  healthStatus,
  onSwitchPress,
  onAlarmPress,
}: SmartSocketInfoViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const title = TITLES[isSetting ? 'setting' : 'still'][switchOn ? 0 : 1];
  const isStale = useIsStale();
  // The button keeps its colour until the socket has switched.
  const isGreen = switchOn !== isSetting && !isStale;
  const color = isGreen ? appColor.status_success : appColor.text_subtitle;
  // People can still switch it, but nobody knows its state.
  const fill = isStale ? appColor.card_bg_1 : color;
  return (
    <View style={styles.view}>
      <DeviceHomeHealthView
        healthStatus={healthStatus}
        onAlarmPress={onAlarmPress}
        containerStyle={styles.health}
      />
      <SubImage
        source={switchOn ? assets.iconSmartMeterOn : assets.iconSmartMeterOff}
        resizeMode="contain"
        style={[styles.picture, isStale && styles.pale]}
      />
      <SubTouchableOpacity
        role="switch"
        aria-checked={switchOn}
        aria-label={i18nt(title)}
        aria-busy={isSetting}
        disabled={!isOnline || !onSwitchPress}
        onPress={onSwitchPress}
        style={[
          styles.button,
          // Whoever may not switch it sees a state, not a button.
          { backgroundColor: onSwitchPress ? fill : appColor.transparent },
          !isOnline && styles.offline,
        ]}
      >
        {isSetting && <CommonLoadingView size={20} color={isStale ? color : 'white'} />}
        <SubText preset="headline" color={onSwitchPress && !isStale ? 'white' : toInk(color, appColor)}>
          {i18nt(title)}
        </SubText>
      </SubTouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: space.m },
  health: { alignSelf: 'flex-start' },
  picture: { width: scaleSize(180), height: scaleSize(180), marginTop: -space.l },
  button: {
    minWidth: scaleSize(180),
    minHeight: 60,
    paddingHorizontal: space.xl,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: radius.round,
  },
  offline: { opacity: 0.3 },
  pale: { opacity: 0.5 },
});
