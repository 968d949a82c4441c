import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { Icon } from '@/ui/icons/Icon';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { useIsStale } from '@/ui/states/staleness';
import { SubText } from '@/ui/text/SubText';
import { parseDeviceShownName, parseDeviceType } from '../model/deviceTypes';
import type { DeviceListItem } from '../model/records';
import { DeviceStatus, type DeviceStatusRow, parseDeviceAndHealthStatus } from '../model/statuses';
import { DeviceHomeHealthView } from '../status/DeviceHomeHealthView';

export interface DeviceHeadProps {
  device: Partial<
    Pick<DeviceListItem, 'deviceName' | 'deviceSn' | 'deviceType' | 'deviceStatus' | 'hasNoNetwork'>
  >;
  /** Defaults to that of the device's type. */
  picture?: AssetKey;
  /** Opens the device's alarms. */
  onAlarmPress?(): void;
}

/** Head of a device's screen: name, picture and state. */
export function DeviceHead({ device, picture, onAlarmPress }: DeviceHeadProps) {
  const assets = useAssets();
  const { commStatus, healthStatus } = parseDeviceAndHealthStatus(device.deviceStatus, device.hasNoNetwork);
  return (
    <View style={styles.head}>
      <View style={styles.texts}>
        <View style={styles.row}>
          <SubText preset="title" role="heading" numberOfLines={2} style={styles.name}>
            {parseDeviceShownName(device)}
          </SubText>
          <ConnectionSign status={commStatus} />
        </View>
        <SubText preset="note" tone="quiet" selectable numberOfLines={2}>
          {labelled(i18nt('add_device_net_config_3'), device.deviceSn || AppConfig.NO_DATA_SHOW)}
        </SubText>
        {AppConfig.IS_NEED_DEVICE_HEALTH && commStatus.key !== DeviceStatus.INACTIVATED.key && (
          <DeviceHomeHealthView healthStatus={healthStatus} onAlarmPress={onAlarmPress} />
        )}
      </View>
      <SubImage
        source={assets[picture ?? parseDeviceType(device.deviceType).icon]}
        resizeMode="contain"
        style={styles.picture}
      />
    </View>
  );
}

/** Icon for the connection, shown after a device's name. That it is online is only said while it is known. */
export function ConnectionSign({ status }: { status: DeviceStatusRow }) {
  const { appColor } = useUserInterfaceStyle();
  const isStale = useIsStale();
  if (!status.icon || !status.iconColor || (isStale && status === DeviceStatus.NORMAL)) return null;
  return (
    <View accessible role="img" aria-label={i18nt(status.title)}>
      <Icon name={status.icon} size={20} color={appColor[status.iconColor]} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1 },
  picture: { width: 88, height: 88 },
});
