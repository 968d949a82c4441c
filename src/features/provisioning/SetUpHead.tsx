import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { checkDeviceIsMicroStorage, parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { getSetUpPictures } from '@/domain/device/nearby/pictures';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { getModel, type SetUpConfig } from './setUpDevice';

interface SetUpHeadProps {
  deviceInfo: SetUpDevice;
  configInfo: SetUpConfig;
}

/** Shows which device is being set up. */
export function SetUpHead({ deviceInfo, configInfo }: SetUpHeadProps) {
  const assets = useAssets();
  const { deviceSn, subDeviceSn, deviceType, deviceBrand } = deviceInfo;
  // The label of a battery unit has its own serial number, not that of its gateway.
  const labelSn = (checkDeviceIsMicroStorage(deviceInfo) && subDeviceSn) || deviceSn;
  const { connect } = getSetUpPictures(deviceType, deviceBrand, getModel(deviceInfo, configInfo));
  return (
    <Card style={styles.card}>
      <SubImage source={assets[connect]} style={styles.picture} resizeMode="contain" />
      <View style={styles.texts}>
        <SubText preset="headline">{parseDeviceShownName(deviceInfo)}</SubText>
        <SubText preset="caption" selectable>
          {labelled(i18nt('add_device_net_config_3'), labelSn)}
        </SubText>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  picture: { width: 48, height: 64 },
  texts: { flex: 1, gap: space.xs },
});
