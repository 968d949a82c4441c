import { StyleSheet, View } from 'react-native';
import { getSetUpPictures, parseDeviceQrImageResByServer } from '@/domain/device/nearby/pictures';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { getModel, type SetUpConfig } from '../setUpDevice';

interface LabelPictureProps {
  deviceInfo: SetUpDevice;
  configInfo: SetUpConfig;
}

/** Shows where to find the code with the password on a device. */
export function LabelPicture({ deviceInfo, configInfo }: LabelPictureProps) {
  const assets = useAssets();
  const { deviceType, deviceBrand } = deviceInfo;
  const own = assets[getSetUpPictures(deviceType, deviceBrand, getModel(deviceInfo, configInfo)).label];
  const known = configInfo.childAutoDiscoveryInfo ?? configInfo.autoDiscoveryInfo;
  return (
    <View style={styles.frame}>
      <SubImage
        source={parseDeviceQrImageResByServer(known) ?? own}
        defaultSource={own}
        style={styles.picture}
        resizeMode="contain"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', maxWidth: 264, aspectRatio: 264 / 165, alignSelf: 'center' },
  picture: { width: '100%', height: '100%' },
});
