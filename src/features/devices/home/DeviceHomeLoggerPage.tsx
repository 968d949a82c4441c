import { useNavigation } from '@react-navigation/native';
import { EffectActions } from '@/config/EffectActions';
import type { Navigation } from '@/core/navigation/navigation';
import { isSame } from '@/core/values/json';
import { ConnectedDevices } from '@/domain/device/home/ConnectedDevices';
import { LOGGER } from '@/domain/device/home/homeKinds';
import { handleDeviceHomePage } from '@/domain/device/home/routing';
import type { DeviceCommItem } from '@/domain/device/model/records';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { DeviceHomePage } from './DeviceHomePage';
import { useDeviceHome } from './useDeviceHome';

/** The home screen of a logger, with the devices that report through it. */
export function DeviceHomeLoggerPage() {
  const home = useDeviceHome(LOGGER);
  const { deviceId } = home.device;
  const connected = useAnswer(
    deviceId ? String(deviceId) : null,
    (ask) => ask(EffectActions.REQUEST_DEVICE_COMM_INFO, { deviceId: deviceId! }),
    { isKept: true, revision: home.revision },
  );
  const open = useConnectedDevice();
  const isLoading = connected.state === 'loading';
  // Rows below a list of unknown length would move away under the finger.
  const frame = isLoading ? { ...home.frame, entries: [] } : home.frame;
  return (
    <DeviceHomePage home={{ ...home, frame }}>
      {isLoading ? (
        <DefaultPageLoading />
      ) : (
        <ConnectedDevices commInfo={connected.data} onRetry={connected.retry} onItemPress={open} />
      )}
    </DeviceHomePage>
  );
}

/** Opens a connected device's home screen on top of this one. Which one that is depends on its brand. */
function useConnectedDevice() {
  const navigation = useNavigation<Navigation>();
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const ask = useAsk();
  return async (child: DeviceCommItem) => {
    const { deviceId, deviceName: deviceType, sn: deviceSn, productId } = child;
    if (!deviceId) return;
    const known = deviceList.find((each) => isSame(each.deviceId, deviceId));
    const answer = deviceSn ? await ask(EffectActions.REQUEST_GET_DEVICE_INFO_HL, { deviceSn }) : undefined;
    if (answer === null) return;
    const found = answer?.isSuccess ? answer.data[0] : undefined;
    const brand = found?.brandId ?? known?.brand;
    handleDeviceHomePage({
      navigation,
      device: { productId, ...known, deviceId, deviceType, deviceSn, brand },
      isPush: true,
    });
  };
}
