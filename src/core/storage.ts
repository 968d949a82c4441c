import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that the start has read at once; null where the store has none. */
const ahead = new Map<string, string | null>();

/** The only road to the phone's key-value store: every value lies there as the JSON text of itself. */
export const StorageUtil = {
  async loadDataAsync<T = unknown>(key: string, whenAbsent: T | null = null): Promise<T | null> {
    const known = ahead.get(key);
    const text = known === undefined ? await AsyncStorage.getItem(key) : known;
    return text === null ? whenAbsent : (JSON.parse(text) as T);
  },

  async saveDataAsync(key: string, value: unknown): Promise<void> {
    ahead.delete(key);
    const text = JSON.stringify(value);
    // An absent value has no JSON text: readers then find their default.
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

  /** Reads all at once what `run` will ask for one after another. */
  async readAhead<Result>(keys: string[], run: () => Promise<Result>): Promise<Result> {
    const entries = await AsyncStorage.multiGet(keys).catch(() => []);
    for (const [key, text] of entries) ahead.set(key, text);
    return run().finally(() => ahead.clear());
  },
};

/** For readers that go on with their default when the store fails or holds something unreadable. */
export async function loadOr<T>(key: string, whenAbsent: T): Promise<T> {
  try {
    return (await StorageUtil.loadDataAsync<T>(key, whenAbsent)) ?? whenAbsent;
  } catch {
    return whenAbsent;
  }
}
