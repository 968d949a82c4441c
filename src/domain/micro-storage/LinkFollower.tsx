import { useEffect } from 'react';
import { StorageKeys } from '../../config/StorageKeys';
import { StorageUtil } from '../../core/storage';
import { useAppSelector } from '../../store/hooks';

const AGAIN_MS = 5000;

/** Goes on with links that were being changed when the app was closed. Usually there are none. */
export function LinkFollower() {
  const userId = useAppSelector(({ user }) => user.id);
  useEffect(() => {
    if (userId === null) return;
    let timer: ReturnType<typeof setTimeout>;
    const resume = async () => {
      if (!(await StorageUtil.hasDataAsync(StorageKeys.LINK_ORDERS))) return;
      // Browsers without a network cannot load it.
      const found = await import('./resumeLinkOrders').catch(() => null);
      if (found) await found.resumeLinkOrders(userId);
      else timer = setTimeout(resume, AGAIN_MS);
    };
    void resume();
    return () => clearTimeout(timer);
  }, [userId]);
  return null;
}
