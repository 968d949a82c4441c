import { useCallback, useEffect, useState } from 'react';
import { updateHouseInfo } from '../../../domain/device/houseState';
import { silent } from '../../../net/client';
import { useRetry } from '../../../net/useRetry';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';

/** Whether the user may see the alarms. If a push notification opened the app, that is not known yet. */
export function useAlarmRight() {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useAppSelector(({ house }) => house.permission?.isAlarmListVisible);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const isUnknown = isAllowed === undefined;

  const load = useCallback(
    async (byItself = false) => {
      if (houseId === null) return setFailedAt(Date.now());
      const answer = await dispatch(updateHouseInfo(houseId, byItself ? silent : undefined));
      // No answer means that another house was opened meanwhile, which loads its own.
      if (answer) setFailedAt(answer.isSuccess ? null : Date.now());
    },
    [houseId, dispatch],
  );
  useEffect(() => {
    if (isUnknown) void load();
  }, [isUnknown, load]);

  useRetry(failedAt, load);

  return { houseId, isAllowed, isFailed: failedAt !== null, load };
}
