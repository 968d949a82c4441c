import { useCallback } from 'react';
import { useOnShow } from '../../core/useOnShow';
import { isSame } from '../../core/values/json';
import type { OfUnit } from '../../domain/micro-storage/strategies/api';
import { requestMicroStorageDeviceInfo } from '../../domain/micro-storage/unitData';
import { useAppDispatch, useAppSelector, useAsk } from '../../store/hooks';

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
  useOnShow(refresh);
  // Until then the store may contain another unit.
  const isRead = isSame(info.deviceId, deviceId);
  return { ask, timezone, info, commonInfo, strategyInfo: isRead ? strategyInfo : null, refresh };
}
