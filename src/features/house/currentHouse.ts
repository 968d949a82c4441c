import { StorageKeys } from '../../config/StorageKeys';
import { loadOr, StorageUtil } from '../../core/storage';
import type { AppDispatch } from '../../store/state';
import { resetStoreHouse } from './slice';

interface House {
  houseId: string | number | null;
  houseName: string | null;
}

/** The next start opens this house; none without an id. */
export const cacheDefaultHouse = (house?: House | null): Promise<void> =>
  house?.houseId
    ? StorageUtil.saveDataAsync(StorageKeys.DEFAULT_HOUSE, {
        houseId: house.houseId,
        houseName: house.houseName,
      })
    : StorageUtil.removeDataAsync(StorageKeys.DEFAULT_HOUSE);
export const getCachedHouse = (): Promise<House | null> =>
  loadOr<House | null>(StorageKeys.DEFAULT_HOUSE, null);

/** The one way to make another house current. */
export function changeCurrentHouse({ dispatch, ...house }: House & { dispatch: AppDispatch }): void {
  void cacheDefaultHouse(house).catch(() => {});
  dispatch(resetStoreHouse(house));
}
