import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { getDisplayDateFormatter } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { parseDateTimeShownValue, type ZoneName } from '@/core/values/dates';
import { labelled } from '@/core/values/texts';
import { Card } from '@/ui/page/Card';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { parseDeviceShownName } from '../model/deviceTypes';
import type { DeviceListItem } from '../model/records';
import { type DeviceStatusRow, parseDeviceAndHealthStatus } from '../model/statuses';
import { isToday } from '../values/reports';

type StatusDevice = Partial<DeviceListItem> & { timeZone?: ZoneName };

interface DeviceStatusItemViewProps {
  device: StatusDevice;
  houseTimeZone?: ZoneName;
  onPress?(device: StatusDevice, healthStatus: DeviceStatusRow | null): void;
}

/** Shows whether a device is online, and the time of its last report if that was today. */
export function DeviceStatusItemView({ device, houseTimeZone, onPress }: DeviceStatusItemViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { commStatus, healthStatus } = parseDeviceAndHealthStatus(device.deviceStatus, device.hasNoNetwork);
  const color = commStatus.iconColor ? appColor[commStatus.iconColor] : appColor.basic_white;
  const timezone = houseTimeZone || device.timeZone;
  const { collectionTime } = device;
  const time =
    collectionTime && isToday(collectionTime, timezone)
      ? parseDateTimeShownValue(collectionTime, timezone, getDisplayDateFormatter().MM_DD_HH_mm)
      : AppConfig.NO_DATA_SHOW;
  return (
    <Card onPress={onPress && (() => onPress(device, healthStatus))} style={styles.item}>
      <View style={[styles.ring, { backgroundColor: addAlphaToColor(color, 20) }]}>
        <View style={[styles.dot, { backgroundColor: color }]} />
      </View>
      <SubText weight={TextWeight.MEDIUM}>{parseDeviceShownName(device)}</SubText>
      <SubText preset="caption">{device.deviceSn}</SubText>
      <SubText preset="caption" tone="normal">
        {labelled(i18nt('device_home_1'), time)}
      </SubText>
    </Card>
  );
}

interface DeviceStatusViewProps extends Pick<DeviceStatusItemViewProps, 'houseTimeZone'> {
  deviceList?: StatusDevice[];
  onItemPress?: DeviceStatusItemViewProps['onPress'];
}

/** Shows devices in two columns. On the kit's page only. */
export const DeviceStatusView = ({ deviceList = [], houseTimeZone, onItemPress }: DeviceStatusViewProps) =>
  deviceList.length > 0 && (
    <View style={styles.items}>
      {deviceList.map((device) => (
        <DeviceStatusItemView
          key={`${device.deviceId} ${device.deviceSn}`}
          device={device}
          houseTimeZone={houseTimeZone}
          onPress={onItemPress}
        />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  item: { flexGrow: 1, flexBasis: '45%', gap: space.xs },
  ring: { alignSelf: 'flex-end', padding: 3, borderRadius: radius.round },
  dot: { width: 6, height: 6, borderRadius: radius.round },
});
