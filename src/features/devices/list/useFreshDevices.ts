import { useCallback, useState } from 'react';
import { useOnShow } from '@/core/useOnShow';
import { refreshHouseDevices } from '@/domain/device/list/reloadHouse';
import type { DeviceId } from '@/domain/device/model/records';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { useAppDispatch } from '@/store/hooks';

/** Reloads the devices of the current house while a list of them is in front. */
export function useFreshDevices(houseId: DeviceId) {
  const dispatch = useAppDispatch();
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const load = useCallback(
    async (byItself = false) => {
      const { isFailed } = await dispatch(refreshHouseDevices(houseId, byItself ? silent : undefined));
      setFailedAt(isFailed ? Date.now() : null);
    },
    [dispatch, houseId],
  );
  useOnShow(load);
  useRetry(failedAt, load);
  return { isFailed: failedAt !== null, load };
}
