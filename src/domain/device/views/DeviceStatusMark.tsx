import { StyleSheet } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { addAlphaToColor, toReadable } from '../../../core/theme/colors';
import { radius, space } from '../../../core/theme/layout';
import { getTextStyle, SubText } from '../../../ui/text/SubText';
import { DeviceStatus, type DeviceStatusRow } from '../model/statuses';

export interface DeviceStatusMarkProps {
  status: DeviceStatusRow;
  /** How many devices are in this state, when it is told of several. */
  count?: number;
}

/** A device's state: plain when all is well, on a ground of its colour when it is worth a look. */
export function DeviceStatusMark({ status, count }: DeviceStatusMarkProps) {
  const { appColor } = useUserInterfaceStyle();
  if (!status.iconColor) return null;
  const color = appColor[status.iconColor];
  const isNormal = status === DeviceStatus.NORMAL;
  return (
    <SubText
      preset="caption"
      tone={isNormal ? 'quiet' : 'strong'}
      numberOfLines={1}
      style={isNormal ? null : [styles.notable, { backgroundColor: addAlphaToColor(color, 14) }]}
    >
      <SubText preset="headline" color={color} style={{ lineHeight: getTextStyle('caption').lineHeight }}>
        {'●\u2009'}
      </SubText>
      {[i18nt(status.title), count].filter(Boolean).join(' ')}
    </SubText>
  );
}

/** Marks what the service has found by itself. */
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
