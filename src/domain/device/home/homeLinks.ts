import { EffectActions } from '@/config/EffectActions';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import type { DeviceListItem } from '../model/records';
import { navToNativeDeviceCtrlModule } from './routing';

/** Links on the home screen of a device. Undefined if the user may not go there, or if there is nothing to see. */
type Way = (() => void) | undefined;

/** Opens the remote settings of a device. */
export function useWayToControl({ deviceId, productId, supportControl }: Partial<DeviceListItem>): Way {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useAppSelector(({ house }) => house.permission?.isEditDeviceEnable);
  const question = isAllowed && deviceId && productId ? `${deviceId} ${productId}` : null;
  const { data } = useAnswer(
    question,
    (ask) => ask(EffectActions.REQUEST_CHECK_DEVICE_CONTROL, { deviceId, productKey: productId }),
    { isKept: true },
  );
  // Use the device list's answer until the service has answered, and if that fails.
  const isPossible = data ? data.supportControl : supportControl;
  if (!question || !deviceId || !productId || !isPossible || houseId === null) return undefined;
  return () => void navToNativeDeviceCtrlModule({ productId, deviceId, siteId: houseId });
}

/** Opens the list of all values of a device. */
export function getWayToMoreInfo(device: Partial<DeviceListItem>): Way {
  const { deviceId, deviceSn, deviceType, deviceName } = device;
  if (!deviceId) return undefined;
  return () => {
    addFirebaseLogEvent('device_moinfor_text');
    navigateByRoot('DeviceMoreInfoPage', { deviceId, deviceSn, deviceType, deviceName });
  };
}
