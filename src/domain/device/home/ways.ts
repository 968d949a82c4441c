import { EffectActions } from '../../../config/EffectActions';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { useAppSelector } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';
import type { DeviceListItem } from '../model/records';
import { navToNativeDeviceCtrlModule } from '../routing';

/** Where a device's home screen leads to. Where somebody may not go, or there is nothing, there is no way. */
type Way = (() => void) | undefined;

/** To the device's settings from afar. */
export function useWayToControl({ deviceId, productId, supportControl }: Partial<DeviceListItem>): Way {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useAppSelector(({ house }) => house.permission?.isEditDeviceEnable);
  const question = isAllowed && deviceId && productId ? `${deviceId} ${productId}` : null;
  const { data } = useAnswer(
    question,
    (ask) => ask(EffectActions.REQUEST_CHECK_DEVICE_CONTROL, { deviceId, productKey: productId }),
    { isKept: true },
  );
  // Until the service answers, also after a failure, the list of devices knows best.
  const isPossible = data ? data.supportControl : supportControl;
  if (!question || !deviceId || !productId || !isPossible || houseId === null) return undefined;
  return () => void navToNativeDeviceCtrlModule({ productId, deviceId, siteId: houseId });
}

/** To all that the device measures. */
export function getWayToMoreInfo(device: Partial<DeviceListItem>): Way {
  const { deviceId, deviceSn, deviceType, deviceName } = device;
  if (!deviceId) return undefined;
  return () => {
    addFirebaseLogEvent('device_moinfor_text');
    navigateByRoot('DeviceMoreInfoPage', { deviceId, deviceSn, deviceType, deviceName });
  };
}
