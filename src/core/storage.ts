import AsyncStorage from '@react-native-async-storage/async-storage';
import { parseJson } from './values/json';

/** Values that were read together at the start. Null for missing ones. */
const ahead = new Map<string, string | null>();

/** The only access to the phone's key-value store. Every value is stored as JSON. */
export const StorageUtil = {
  /** Null when there is none, also when it is damaged. Fails only with the store itself. */
  async loadDataAsync(key: string): Promise<unknown> {
    const known = ahead.get(key);
    return parseJson(known === undefined ? await AsyncStorage.getItem(key) : known);
  },

  /** True even if the stored value is damaged. */
  hasDataAsync: async (key: string): Promise<boolean> => (await AsyncStorage.getItem(key)) !== null,

  async saveDataAsync(key: string, value: unknown): Promise<void> {
    ahead.delete(key);
    const text = JSON.stringify(value);
    // Missing values have no JSON text. Readers then return their default.
    if (text === undefined) await AsyncStorage.removeItem(key);
    else await AsyncStorage.setItem(key, text);
  },

  removeDataAsync: (key: string): Promise<void> => StorageUtil.removeRangeAsync([key]),

  removeRangeAsync(keys: string[]): Promise<void> {
    for (const key of keys) ahead.delete(key);
    return AsyncStorage.multiRemove(keys);
  },

  clearDataAsync(): Promise<void> {
    ahead.clear();
    return AsyncStorage.clear();
  },

  /** Reads several keys in one go, so that `run` gets them without further reads. */
  async readAhead<Result>(keys: string[], run: () => Promise<Result>): Promise<Result> {
    const entries = await AsyncStorage.multiGet(keys).catch(() => []);
    for (const [key, text] of entries) ahead.set(key, text);
    return run().finally(() => ahead.clear());
  },
};

/**
 * Reads a stored value with the same readers as the service's answers: after a crash or an update it may have
 * any form. `read` receives null if there is no readable value.
 */
export const readStored = async <Value>(key: string, read: (stored: unknown) => Value): Promise<Value> =>
  read(await StorageUtil.loadDataAsync(key).catch(() => null));
