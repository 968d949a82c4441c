import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useAppSelector } from '@/store/hooks';
import type { DeviceListItem } from '../model/records';

/** Opens a device's alarms. Undefined for users who may not see them. */
export function useWayToAlarms({
  deviceId,
  deviceName,
  deviceSn,
  deviceType,
}: Partial<DeviceListItem>): (() => void) | undefined {
  const isAllowed = useAppSelector(({ house }) => house.permission?.isAlarmListVisible);
  if (!isAllowed || !deviceId) return undefined;
  return () => {
    addFirebaseLogEvent('device_state_btn');
    navigateByRoot('DeviceAlarmMonitorPage', {
      deviceId,
      deviceName: deviceName ?? '',
      deviceSn: deviceSn ?? '',
      deviceType: deviceType ?? '',
    });
  };
}
