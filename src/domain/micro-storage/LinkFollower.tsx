import { useEffect } from 'react';
import { StorageKeys } from '@/config/StorageKeys';
import { getSession } from '@/core/session';
import { StorageUtil } from '@/core/storage';
import { tryLater } from '@/net/reachability';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Whoever chooses another home gets new tabs, and this with them, while the session's orders go on. */
let resumedIn: AbortSignal | undefined;

/** Goes on with links that were being changed when the app was closed. Usually there are none. */
export function LinkFollower() {
  const userId = useAppSelector(({ user }) => user.id);
  const dispatch = useAppDispatch();
  useEffect(() => {
    const session = getSession();
    if (userId === null || resumedIn === session) return;
    let stop: (() => void) | null = () => {};
    const resume = async (attempts = 0) => {
      const hasOrders = await StorageUtil.hasDataAsync(StorageKeys.LINK_ORDERS);
      // Browsers without a network cannot load it.
      const found = hasOrders && (await import('./resumeLinkOrders').catch(() => null));
      // Somebody else may have signed in meanwhile.
      if (!stop) return;
      if (found === null) {
        stop = tryLater(attempts, () => resume(attempts + 1));
        return;
      }
      resumedIn = session;
      if (found) await dispatch(found.resumeLinkOrders(userId));
    };
    void resume();
    return () => {
      stop?.();
      stop = null;
    };
  }, [userId, dispatch]);
  return null;
}
