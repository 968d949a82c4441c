import { useCallback, useState } from 'react';
import { useOnShow } from '../../core/useOnShow';
import { silent } from '../../net/client';
import { useRetry } from '../../net/useRetry';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getSentHouses } from '../house/sentHouses';
import { loadHouseList } from './useHouseList';

/** Loads the list until all new houses are protected, which it does itself. */
export function useHouseProtection(): void {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ user }) => user.id);
  const [openAt, setOpenAt] = useState<number | null>(null);
  const look = useCallback(async () => {
    const isOpen = (await getSentHouses(userId)).length > 0;
    if (isOpen) await dispatch(loadHouseList(silent));
    setOpenAt(isOpen ? Date.now() : null);
  }, [userId, dispatch]);
  useOnShow(look);
  useRetry(openAt, look);
}
