import { type CachedHouse, cacheDefaultHouse } from '../../core/houseCache';
import type { AppDispatch } from '../../store/state';
import { resetStoreHouse } from './slice';

/** The one way to make another house current. */
export function changeCurrentHouse({ dispatch, ...house }: CachedHouse & { dispatch: AppDispatch }): void {
  void cacheDefaultHouse(house).catch(() => {});
  dispatch(resetStoreHouse(house));
}
