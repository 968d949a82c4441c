import { StorageKeys } from '@/config/StorageKeys';
import { readStored, StorageUtil } from './storage';
import { toId, toRecord, toText } from './values/json';

export interface CachedHouse {
  houseId: string | number | null;
  houseName: string | null;
}

export const LAST_VALUES = `${StorageKeys.DEFAULT_HOUSE}_values`;
let lastValues: unknown = null;

/** Stores the house that the next start opens. Without an id it opens none. */
export async function cacheDefaultHouse(house?: CachedHouse | null): Promise<void> {
  if (house?.houseId) {
    const { houseId, houseName } = house;
    await StorageUtil.saveDataAsync(StorageKeys.DEFAULT_HOUSE, { houseId, houseName });
  } else {
    lastValues = null;
    await StorageUtil.removeRangeAsync([StorageKeys.DEFAULT_HOUSE, LAST_VALUES]);
  }
}

export const getCachedHouse = (): Promise<CachedHouse | null> =>
  readStored(StorageKeys.DEFAULT_HOUSE, (stored) => {
    const { houseId, houseName } = toRecord(stored);
    const id = toId(houseId);
    return id === null ? null : { houseId: id, houseName: toText(houseName) };
  });

/** Stores the values that the next start shows until the service answers. */
export function cacheLastValues(values: object): Promise<void> {
  lastValues = values;
  return StorageUtil.saveDataAsync(LAST_VALUES, values);
}
/** Loads those values before the first render of Home. */
export async function loadLastValues(): Promise<void> {
  lastValues = await readStored(LAST_VALUES, (stored) => stored);
}
export const getLastValues = (): unknown => lastValues;
