import { useEffect } from 'react';
import { StorageKeys } from '@/config/StorageKeys';
import { StorageUtil } from '@/core/storage';
import { tryLater } from '@/net/reachability';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Goes on with links that were being changed when the app was closed. Usually there are none. */
export function LinkFollower() {
  const userId = useAppSelector(({ user }) => user.id);
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (userId === null) return;
    let stop: (() => void) | null = () => {};
    const resume = async (attempts = 0) => {
      if (!(await StorageUtil.hasDataAsync(StorageKeys.LINK_ORDERS))) return;
      // Browsers without a network cannot load it.
      const found = await import('./resumeLinkOrders').catch(() => null);
      // Somebody else may have signed in meanwhile.
      if (!stop) return;
      if (found) await dispatch(found.resumeLinkOrders(userId));
      else stop = tryLater(attempts, () => resume(attempts + 1));
    };
    void resume();
    return () => {
      stop?.();
      stop = null;
    };
  }, [userId, dispatch]);
  return null;
}
