import { StorageKeys } from '../config/StorageKeys';
import { loadOr, StorageUtil } from './storage';

export interface CachedHouse {
  houseId: string | number | null;
  houseName: string | null;
}

const LAST_VALUES = `${StorageKeys.DEFAULT_HOUSE}_values`;

/** The next start opens this house; none without an id. */
export const cacheDefaultHouse = (house?: CachedHouse | null): Promise<void> =>
  house?.houseId
    ? StorageUtil.saveDataAsync(StorageKeys.DEFAULT_HOUSE, {
        houseId: house.houseId,
        houseName: house.houseName,
      })
    : StorageUtil.removeRangeAsync([StorageKeys.DEFAULT_HOUSE, LAST_VALUES]);

/** Null when there is none, also when it cannot be read. */
export const getCachedHouse = (): Promise<CachedHouse | null> =>
  loadOr<CachedHouse | null>(StorageKeys.DEFAULT_HOUSE, null);

/** What the next start shows of its house until the service has answered. */
export const cacheLastValues = (values: object): Promise<void> =>
  StorageUtil.saveDataAsync(LAST_VALUES, values);
export const getLastValues = <Values>(): Promise<Values | null> => loadOr<Values | null>(LAST_VALUES, null);
