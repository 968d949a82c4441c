import { useCallback, useState } from 'react';
import { useOnShow } from '../../../core/useOnShow';
import { refreshHouseDevices } from '../../../domain/device/actions';
import type { DeviceId } from '../../../domain/device/model/records';
import { useAppDispatch } from '../../../store/hooks';

/** Renews the devices of the current house for as long as a list of them is in front. */
export function useFreshDevices(houseId: DeviceId) {
  const dispatch = useAppDispatch();
  const [isFailed, setFailed] = useState(false);
  const load = useCallback(async () => {
    const answer = await dispatch(refreshHouseDevices(houseId));
    setFailed(answer.isFailed);
  }, [dispatch, houseId]);
  useOnShow(load);
  return { isFailed, load };
}
