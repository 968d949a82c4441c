import { StyleSheet, View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { labelled, listed } from '@/core/values/texts';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { getDeviceGroups } from './deviceGroups';

/** Asks for confirmation before removing devices. Lists them if there are several. */
export const askToRemove = (devices: DeviceListItem[]): Promise<boolean> =>
  HudUtil.ask({
    title: i18nt('device_detail_list_9'),
    message: i18nt('device_delete_tips'),
    messageView: devices.length > 1 && <LeavingDevices devices={devices} />,
    isDanger: true,
  });

function LeavingDevices({ devices }: { devices: DeviceListItem[] }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.list, { backgroundColor: appColor.bg_special }]}>
      <SubText preset="note" weight={TextWeight.MEDIUM} tone="danger">
        {labelled(i18nt('device_list_1'), devices.length)}
      </SubText>
      {getDeviceGroups(devices).map(({ type, devices: ofType }) => (
        <SubText key={type.key} preset="note" tone="strong" numberOfLines={3}>
          <SubText preset="note" tone="quiet">
            {labelled(i18nt(type.title) + (ofType.length > 1 ? ` · ${ofType.length}` : ''))}
          </SubText>
          {listed(ofType.map((device) => parseDeviceShownName(device)))}
        </SubText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.m, gap: space.xs, borderRadius: radius.control },
});
