import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor, toReadable } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { useIsStale } from '@/ui/states/staleness';
import { getTextStyle, SubText } from '@/ui/text/SubText';
import { DeviceStatus, type DeviceStatusRow } from '../model/statuses';

export interface DeviceStatusMarkProps {
  status: DeviceStatusRow;
  /** Number of devices in this state, for marks that stand for several. */
  count?: number;
}

/**
 * Shows the state of a device. States that need attention have a coloured background. That it is online is only said
 * while it is known.
 */
export function DeviceStatusMark({ status, count }: DeviceStatusMarkProps) {
  const { appColor } = useUserInterfaceStyle();
  const isNormal = status === DeviceStatus.NORMAL;
  const isStale = useIsStale();
  if (!status.iconColor || (isNormal && isStale)) return null;
  const color = appColor[status.iconColor];
  return (
    <SubText
      preset="caption"
      tone={isNormal ? 'quiet' : 'strong'}
      style={isNormal ? null : [styles.notable, { backgroundColor: addAlphaToColor(color, 14) }]}
    >
      <SubText preset="headline" color={color} style={{ lineHeight: getTextStyle('caption').lineHeight }}>
        {'●\u2009'}
      </SubText>
      {[i18nt(status.title), count].filter(Boolean).join(' ')}
    </SubText>
  );
}

/** Marks a device that the service has found by itself. */
export function NewDeviceMark() {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubText
      preset="caption"
      tone="inverse"
      style={[
        styles.notable,
        styles.start,
        { backgroundColor: toReadable(appColor.mainTheme, appColor.basic_white) },
      ]}
    >
      {i18nt('new')}
    </SubText>
  );
}

const styles = StyleSheet.create({
  notable: { paddingHorizontal: space.s, paddingVertical: 1, borderRadius: radius.round, overflow: 'hidden' },
  start: { alignSelf: 'flex-start' },
});
