import { getSentHouses } from '@/domain/house/editing/sentHouses';
import { silent } from '@/net/client';
import { failure, success } from '@/store/effects';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { loadAndProtectHouses } from './useHouseList';

/** `useAnswer` repeats what has failed, after a pause. */
const lookAgainLater = failure;

/** Loads and protects houses until no new one is left. */
export function HouseProtection() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id);
  useAnswer(String(userId), async () => {
    if (!(await getSentHouses(userId)).length) return success(null);
    await dispatch(loadAndProtectHouses(silent));
    // Nobody knows yet whether they are protected.
    return lookAgainLater();
  });
  return null;
}
