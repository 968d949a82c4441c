import { useEffect } from 'react';
import { onPushChannelChange } from '@/core/phone/pushNotifications';
import { getToken } from '@/core/settings';
import { isLeftToPage } from '@/net/client';
import { tryLater } from '@/net/reachability';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useHouseList } from '../useHouseList';
import { renameLogin } from './loginMemory';
import { renewPush } from './pushRegistration';
import { loadAccount } from './signIn';

/**
 * Loads the account after a start with a stored session, when screens show before the service has said whose
 * session it is. Repeats the request until the network is back, whichever screen is open.
 */
export function useAccount() {
  const dispatch = useAppDispatch();
  const isLoaded = useAppSelector(({ user }) => user.isLoaded);
  const { updateHouseList } = useHouseList();

  useEffect(() => {
    if (isLoaded) return;
    let stop: (() => void) | null = () => {};
    const load = async (attempts: number) => {
      const session = { dispatch, loadHouses: updateHouseList, errorHandler: isLeftToPage };
      const houses = getToken() ? await loadAccount(session) : null;
      if (houses?.isSuccess) {
        // Another phone may have changed the address.
        await dispatch((_, getState) => renameLogin(getState().user));
        await renewPush();
      } else if (stop) stop = tryLater(attempts, () => void load(attempts + 1));
    };
    void load(0);
    return () => {
      stop?.();
      stop = null;
    };
  }, [isLoaded, dispatch, updateHouseList]);

  useEffect(() => onPushChannelChange(renewPush), []);
}
