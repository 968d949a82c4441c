import { isSame } from '@/core/values/json';
import { useAppSelector } from '@/store/hooks';
import type { OpenedDevice } from '../model/records';

/** Whether an open device still has no network: its set-up may have given it one since its page opened. */
export function useHasNoNetwork({ deviceId, hasNoNetwork = false }: Partial<OpenedDevice>): boolean {
  const isConnected = useAppSelector(({ device }) =>
    device.deviceList.some((each) => isSame(each.deviceId, deviceId) && !each.hasNoNetwork),
  );
  return hasNoNetwork && !isConnected;
}
