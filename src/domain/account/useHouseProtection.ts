import { useEffect } from 'react';
import { silent } from '../../net/client';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { hasOpenHouses } from '../house/sentHouses';
import { loadHouseList } from './useHouseList';

const LOOK_EVERY = 10_000;

/** Checks for new houses that are not protected yet. Loading the list protects them. */
export function useHouseProtection(): void {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id);
  useEffect(() => {
    const look = async () => {
      if (await hasOpenHouses(userId)) await dispatch(loadHouseList(silent));
    };
    const timer = setInterval(look, LOOK_EVERY);
    return () => clearInterval(timer);
  }, [userId, dispatch]);
}
