import { updateHouseInfo } from '@/domain/device/list/reloadHouse';
import { silent } from '@/net/client';
import { failure } from '@/store/effects';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

/** Whether the user may see the alarms. If a push notification opened the app, that is not known yet. */
export function useAlarmRight() {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useAppSelector(({ house }) => house.permission?.isAlarmListVisible);
  const house = useAnswer(
    isAllowed === undefined ? String(houseId) : null,
    async () => (houseId === null ? failure() : dispatch(updateHouseInfo(houseId, silent))),
    { isKept: true },
  );
  return { houseId, isAllowed, house };
}
