import { useCallback, useEffect, useState } from 'react';
import { updateHouseInfo } from '../../../domain/house/currentHouse';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';

/** Whether the user may see the house's alarms. Where a push notification has opened the app, nobody has asked yet. */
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
    // Without an answer another house has taken its place, and is asked about by now.
    if (answer) setFailed(!answer.isSuccess);
  }, [houseId, dispatch]);
  useEffect(() => {
    if (isUnknown) void load();
  }, [isUnknown, load]);

  return { houseId, isAllowed, isFailed, load };
}
