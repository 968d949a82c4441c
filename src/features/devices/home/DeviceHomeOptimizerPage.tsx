import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { OPTIMIZER } from '@/domain/device/home/homeKinds';
import type { OpenedDevice } from '@/domain/device/model/records';
import { useWays } from '@/domain/house/current/rights';
import { SubmitButton } from '@/ui/controls/buttons';
import { DeviceHomePage } from './DeviceHomePage';
import { useDeviceHome } from './useDeviceHome';

function ReplaceButton({ device: { deviceSn, gatewayId } }: { device: Partial<OpenedDevice> }) {
  const wayTo = useWays();
  const open = deviceSn && wayTo('OpChangePage', { device: { deviceSn, gatewayId } });
  if (!open) return null;
  const replace = () => {
    addFirebaseLogEvent('device_change_text');
    open();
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
