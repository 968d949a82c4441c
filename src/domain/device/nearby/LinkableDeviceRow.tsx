import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { useAppSelector } from '@/store/hooks';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ConnectionSign } from '../home/DeviceHead';
import { DeviceBrandType } from '../model/brands';
import { parseDeviceShownName } from '../model/deviceTypes';
import type { DeviceTypeValue } from '../model/records';
import { parseDeviceAndHealthStatus } from '../model/statuses';
import { getSetUpPictures } from './pictures';

interface LinkableDeviceRowProps {
  device: { deviceSn?: string | null; deviceName?: string | null; deviceType?: DeviceTypeValue | null };
  /** Newer than the one in the stored device list. */
  status?: string | number | null;
  /** True if the device is already linked to the unit. */
  isLinked?: boolean;
  /** Serial number of another unit that the device serves. */
  ownerSn?: string | null;
  /** Buttons for the device. */
  children?: ReactNode;
}

/** A device that is linked to a battery unit, or can be. */
export function LinkableDeviceRow({ device, status, isLinked, ownerSn, children }: LinkableDeviceRowProps) {
  const assets = useAssets();
  // Linked devices come without a name; the device list has it.
  const deviceList = useAppSelector((state) => state.device.deviceList);
  const find = (serial?: string | null) => deviceList.find(({ deviceSn }) => deviceSn && deviceSn === serial);
  const known = find(device.deviceSn);
  const present = status ?? known?.deviceStatus;
  const { connect } = getSetUpPictures(device.deviceType, DeviceBrandType.BRIMWICK);
  return (
    <View style={styles.row}>
      <SubImage source={assets[connect]} style={styles.picture} resizeMode="contain" />
      <View style={styles.texts}>
        <View style={styles.name}>
          <SubText style={styles.shrink}>{known?.deviceName || parseDeviceShownName(device)}</SubText>
          {present != null && (
            <ConnectionSign status={parseDeviceAndHealthStatus(present, known?.hasNoNetwork).commStatus} />
          )}
        </View>
        <SubText preset="caption" tone="quiet">
          {labelled(i18nt('add_device_net_config_3'), device.deviceSn || AppConfig.NO_DATA_SHOW)}
        </SubText>
        {(isLinked || ownerSn) && (
          <SubText preset="caption" tone={ownerSn ? 'normal' : 'accent'}>
            {ownerSn
              ? labelled(i18nt('device_link_status_1'), find(ownerSn)?.deviceName || ownerSn)
              : i18nt('device_link_status_1')}
          </SubText>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: TOUCH_SIZE + space.xl,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  picture: { width: 40, height: 56 },
  texts: { flex: 1, gap: space.xs },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  shrink: { flexShrink: 1 },
});
