import { useCallback } from 'react';
import type { BehindGateway } from '@/domain/device/model/gateways';
import type { DeviceId, DevicePushRecord } from '@/domain/device/model/records';
import { useQuickRefreshOrder } from '@/domain/device/orders/useQuickRefreshOrder';
import { useLiveDevices } from '@/domain/device/values/useLiveDevices';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { requestMicroStorageDeviceInfo } from './unitData';

interface OpenUnit {
  unit: BehindGateway & { deviceId: DeviceId };
  /** Linked meters and sockets, whose records are received too. */
  linkedDeviceIds: (DeviceId | null)[];
  onPush(record: DevicePushRecord): void;
}
/** Receives pushed records while the home screen of a unit is open, and keeps the unit in its quick mode. */
export function useDeviceHomeMicroStorageWebSocket({ unit, linkedDeviceIds, onPush }: OpenUnit) {
  const { deviceId } = unit;
  const dispatch = useAppDispatch();
  const { houseId, info } = useAppSelector(({ house }) => house);
  const ask = useAsk(deviceId);
  useLiveDevices([deviceId, ...linkedDeviceIds], onPush);
  const { timezone } = info;
  const onSent = useCallback(() => {
    if (houseId !== null) void requestMicroStorageDeviceInfo(ask, dispatch, { houseId, deviceId, timezone });
  }, [ask, dispatch, houseId, deviceId, timezone]);
  return useQuickRefreshOrder({ device: unit, onSent });
}
