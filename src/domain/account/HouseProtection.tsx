import { getSentHouses } from '@/domain/house/editing/sentHouses';
import { silent } from '@/net/client';
import { failure, success } from '@/store/effects';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { loadHouseList } from './useHouseList';

/** Loads the list until all new houses are protected, which it does itself. */
export function HouseProtection() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id);
  useAnswer(String(userId), async () => {
    if (!(await getSentHouses(userId)).length) return success(null);
    await dispatch(loadHouseList(silent));
    // Nobody knows yet whether they are protected: look again after a pause.
    return failure();
  });
  return null;
}
