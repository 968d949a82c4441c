import { useCallback, useEffect, useState } from 'react';
import { updateHouseInfo } from '../../../domain/device/houseState';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';

/** Whether the user may see the alarms. If a push notification opened the app, that is not known yet. */
export function useAlarmRight() {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useAppSelector(({ house }) => house.permission?.isAlarmListVisible);
  const [isFailed, setFailed] = useState(false);
  const isUnknown = isAllowed === undefined;

  const load = useCallback(async () => {
    setFailed(houseId === null);
    if (houseId === null) return;
    const answer = await dispatch(updateHouseInfo(houseId));
    // No answer means that another house was opened meanwhile, which loads its own.
    if (answer) setFailed(!answer.isSuccess);
  }, [houseId, dispatch]);
  useEffect(() => {
    if (isUnknown) void load();
  }, [isUnknown, load]);

  return { houseId, isAllowed, isFailed, load };
}
