import { StorageKeys } from '../config/StorageKeys';
import { loadOr, StorageUtil } from './storage';

export interface CachedHouse {
  houseId: string | number | null;
  houseName: string | null;
}

/** The next start opens this house; none without an id. */
export const cacheDefaultHouse = (house?: CachedHouse | null): Promise<void> =>
  house?.houseId
    ? StorageUtil.saveDataAsync(StorageKeys.DEFAULT_HOUSE, {
        houseId: house.houseId,
        houseName: house.houseName,
      })
    : StorageUtil.removeDataAsync(StorageKeys.DEFAULT_HOUSE);

/** Null when there is none, also when it cannot be read. */
export const getCachedHouse = (): Promise<CachedHouse | null> =>
  loadOr<CachedHouse | null>(StorageKeys.DEFAULT_HOUSE, null);
