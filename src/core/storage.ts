import AsyncStorage from '@react-native-async-storage/async-storage';
import { parseJson } from './values/json';

/** Values that were read together at the start. Null for missing ones. */
const ahead = new Map<string, string | null>();
/** Values for which the phone had no room. They last until the app is closed. */
const unstored = new Map<string, string>();

const forget = (key: string): void => {
  ahead.delete(key);
  unstored.delete(key);
};
const read = async (key: string): Promise<string | null> => {
  const known = unstored.get(key) ?? ahead.get(key);
  return known === undefined ? AsyncStorage.getItem(key) : known;
};

/** The only access to the phone's key-value store. Every value is stored as JSON. */
export const StorageUtil = {
  /** Null when there is none, also when it is damaged. Fails only with the store itself. */
  loadDataAsync: async (key: string): Promise<unknown> => parseJson(await read(key)),

  /** True even if the stored value is damaged. */
  hasDataAsync: async (key: string): Promise<boolean> => (await read(key)) !== null,

  /** Never fails: a full phone must not stop what people want to do now. */
  async saveDataAsync(key: string, value: unknown): Promise<void> {
    forget(key);
    const text = JSON.stringify(value);
    // Missing values have no JSON text. Readers then return their default.
    if (text === undefined) await AsyncStorage.removeItem(key).catch(() => {});
    else await AsyncStorage.setItem(key, text).catch(() => unstored.set(key, text));
  },

  /** For choices that only the next start brings into force. Resolves to false if the phone has no room for one. */
  async saveForNextStart(key: string, value: string): Promise<boolean> {
    await StorageUtil.saveDataAsync(key, value);
    return !unstored.has(key);
  },

  removeDataAsync: (key: string): Promise<void> => StorageUtil.removeRangeAsync([key]),

  removeRangeAsync(keys: string[]): Promise<void> {
    for (const key of keys) forget(key);
    return AsyncStorage.multiRemove(keys);
  },

  async findKeys(start: string): Promise<string[]> {
    const keys = [...(await AsyncStorage.getAllKeys()), ...unstored.keys()];
    return keys.filter((key) => key.startsWith(start));
  },

  async removeAllBeginningWith(start: string): Promise<void> {
    await StorageUtil.removeRangeAsync(await StorageUtil.findKeys(start));
  },

  clearDataAsync(): Promise<void> {
    ahead.clear();
    unstored.clear();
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
