import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { space } from '../../../core/theme/layout';
import { OPTIMIZER } from '../../../domain/device/home/members';
import type { DeviceListItem } from '../../../domain/device/model/records';
import { useAppSelector } from '../../../store/hooks';
import { SubmitButton } from '../../../ui/controls/buttons';
import { DeviceHomePage } from './DeviceHomePage';
import { useDeviceHome } from './useDeviceHome';

function ReplaceButton({ device: { deviceSn, gatewayId } }: { device: Partial<DeviceListItem> }) {
  const isAllowed = useAppSelector(({ house }) => house.permission?.isEditDeviceEnable);
  if (!isAllowed || !deviceSn) return null;
  const replace = () => {
    addFirebaseLogEvent('device_change_text');
    navigateByRoot('OpChangePage', { device: { deviceSn, gatewayId } });
  };
  return (
    <SubmitButton
      preset="text"
      icon="change"
      title={i18nt('optimizer_change_0')}
      onPress={replace}
      style={styles.replace}
    />
  );
}

/** The home screen of an optimizer, with a way to replace it. */
export function DeviceHomeOptimizerPage() {
  const navigation = useNavigation();
  const home = useDeviceHome(OPTIMIZER);
  const { device } = home;
  useEffect(() => {
    navigation.setOptions({ headerRight: () => <ReplaceButton device={device} /> });
  }, [navigation, device]);
  return <DeviceHomePage home={home} />;
}

const styles = StyleSheet.create({ replace: { paddingHorizontal: space.s } });
