import { useEffect } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { onPushRoadChange } from '../../../core/phone/pushNotifications';
import { getToken } from '../../../core/settings';
import { isLeftToPage } from '../../../net/client';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { useHouseList } from '../useHouseList';
import { renewPush } from './pushRegistration';
import { loadAccount } from './signIn';

/**
 * Loads the account after a start with a stored session, when screens show before the service has said whose
 * session it is. Repeats the request until the network is back, whichever screen is open.
 */
export function useAccount() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(({ user }) => user.id !== null);
  const { updateHouseList } = useHouseList();

  useEffect(() => {
    if (isKnown) return;
    const load = async () => {
      if (!getToken()) return;
      const houses = await loadAccount({ dispatch, loadHouses: updateHouseList, errorHandler: isLeftToPage });
      if (houses.isSuccess) await renewPush();
    };
    void load();
    const timer = setInterval(load, AppConfig.FETCH_TIMEOUT);
    return () => clearInterval(timer);
  }, [isKnown, dispatch, updateHouseList]);

  useEffect(() => onPushRoadChange(renewPush), []);
}
