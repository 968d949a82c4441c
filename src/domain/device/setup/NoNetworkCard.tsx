import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import type { AnyRoute } from '@/core/navigation/params';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { useAppSelector, useAsk } from '@/store/hooks';
import { SubmitButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { useHasNoNetwork } from '../list/useHasNoNetwork';
import { parseDeviceShownName } from '../model/deviceTypes';
import type { DeviceListItem } from '../model/records';
import { setUpWifi } from './wifiSetUp';

interface NoNetworkCardProps {
  device: Partial<DeviceListItem>;
  /** Shows the device's name, for places where no other view does. */
  isNamed?: boolean;
}

/** Replaces the values of a device that has not reported yet. Explains why and leads to the Wi-Fi set-up. */
export function NoNetworkCard({ device, isNamed }: NoNetworkCardProps) {
  const { appColor } = useUserInterfaceStyle();
  const { houseId, houseName, permission } = useAppSelector(({ house }) => house);
  const canSetUp = permission?.isEditDeviceEnable;
  const ask = useAsk(houseId);
  const here = useRoute().name as AnyRoute;
  const setUp = () => houseId !== null && setUpWifi(ask, device, { houseId, houseName }, here);
  const [icon, title, advice] = useHasNoNetwork(device)
    ? (['offlline', 'own_no_network', 'add_device_net_config_2'] as const)
    : (['jieruzhong', 'device_inactivated', 'device_virtual_config_tips_1'] as const);
  const serial = labelled(i18nt('add_device_net_config_3'), device.deviceSn || AppConfig.NO_DATA_SHOW);
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Icon name={icon} color={appColor.status_warning} />
        <View style={styles.texts}>
          <SubText preset="headline">{i18nt(title)}</SubText>
          {isNamed && <SubText preset="caption">{`${parseDeviceShownName(device)} · ${serial}`}</SubText>}
          {canSetUp && <SubText preset="note">{i18nt(advice)}</SubText>}
        </View>
      </View>
      {canSetUp && <SubmitButton title={i18nt('add_device_net_config_8')} onPress={setUp} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  row: { flexDirection: 'row', gap: space.m },
  texts: { flex: 1, gap: space.xs },
});
