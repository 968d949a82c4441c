import { useCallback, useEffect, useRef, useState } from 'react';
import { useHouseList } from '../../domain/account/useHouseList';
import { changeCurrentHouse } from '../../domain/house/currentHouse';
import type { HouseId } from '../../domain/house/model/records';
import { useAppDispatch } from '../../store/hooks';

type HouseSearch = 'underWay' | 'none' | 'failed';

const NONE = { houseId: null, houseName: null };

/** Whoever has houses has a current one; this looks for it, and tells when there is none. */
export function useFirstHouse(houseId: HouseId | null, isDeleted: boolean) {
  const dispatch = useAppDispatch();
  const { houseList, updateHouseList } = useHouseList();
  const [search, setSearch] = useState<HouseSearch>('underWay');

  const running = useRef<Promise<void>>(undefined);

  /** One search at a time: two would cut each other off, and ask again, without end. */
  const findHouse = useCallback((): Promise<void> => {
    const look = async (): Promise<void> => {
      const answer = await updateHouseList();
      if (answer.isSuccess) setSearch('none');
      // A failure has its reason; without one the list was only asked for anew by somebody else.
      else if (answer.data === undefined) await look();
      else setSearch('failed');
    };
    setSearch('underWay');
    running.current ??= look().finally(() => {
      running.current = undefined;
    });
    return running.current;
  }, [updateHouseList]);
  useEffect(() => {
    if (houseId === null || isDeleted) void findHouse();
  }, [houseId, isDeleted, findHouse]);

  const [first] = houseList;
  useEffect(() => {
    if (houseId === null && first) changeCurrentHouse({ dispatch, ...first });
  }, [houseId, first, dispatch]);
  // Without another one to switch to, people begin anew.
  const isLastGone = isDeleted && search === 'none' && !first;
  useEffect(() => {
    if (isLastGone) changeCurrentHouse({ dispatch, ...NONE });
  }, [isLastGone, dispatch]);

  return { search, findHouse };
}
