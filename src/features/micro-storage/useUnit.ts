import { useCallback } from 'react';
import { isSame } from '@/core/values/json';
import { noDeviceInfo } from '@/domain/device/values/reports';
import type { OfUnit } from '@/domain/micro-storage/strategies/api';
import { requestMicroStorageDeviceInfo } from '@/domain/micro-storage/unitData';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

/** Loads the unit of a page, each time the page comes to the front. */
export function useUnit({ houseId, deviceId }: OfUnit) {
  const ask = useAsk(`${houseId} ${deviceId}`);
  const dispatch = useAppDispatch();
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const { info, strategyInfo, commonInfo } = useAppSelector(({ microStorage }) => microStorage);
  const refresh = useCallback(
    () => requestMicroStorageDeviceInfo(ask, dispatch, { houseId, deviceId, timezone }),
    [ask, dispatch, houseId, deviceId, timezone],
  );
  useAnswer(`${houseId} ${deviceId} ${timezone}`, (load) =>
    requestMicroStorageDeviceInfo(load, dispatch, { houseId, deviceId, timezone }),
  );
  // Until then the store may contain another unit.
  const isRead = isSame(info.deviceId, deviceId);
  const own = isRead ? { info, strategyInfo } : { info: noDeviceInfo, strategyInfo: null };
  return { ask, timezone, commonInfo, ...own, refresh };
}
