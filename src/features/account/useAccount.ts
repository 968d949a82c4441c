import { useEffect } from 'react';
import { AppState } from 'react-native';
import { getToken } from '../../core/settings';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { loadAccount } from './signIn';
import { useHouseList } from './useHouseList';

/**
 * After a start with a stored session the screens show before the service has said whose it is. Without a
 * network that question waits until people come back to the app.
 */
export function useAccount() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(({ user }) => user.id !== null);
  const { updateHouseList } = useHouseList();

  useEffect(() => {
    if (isKnown) return;
    const load = () => {
      if (getToken()) void loadAccount({ dispatch, loadHouses: updateHouseList });
    };
    load();
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && load());
    return () => subscription.remove();
  }, [isKnown, dispatch, updateHouseList]);
}
