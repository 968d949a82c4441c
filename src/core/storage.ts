import AsyncStorage from '@react-native-async-storage/async-storage';

/** The only road to the phone's key-value store: every value lies there as the JSON text of itself. */
export const StorageUtil = {
  async loadDataAsync<T = unknown>(key: string, whenAbsent: T | null = null): Promise<T | null> {
    const text = await AsyncStorage.getItem(key);
    return text === null ? whenAbsent : (JSON.parse(text) as T);
  },

  async saveDataAsync(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value);
    // An absent value has no JSON text: readers then find their default.
    if (text === undefined) await AsyncStorage.removeItem(key);
    else await AsyncStorage.setItem(key, text);
  },

  removeDataAsync: (key: string): Promise<void> => AsyncStorage.removeItem(key),

  removeRangeAsync: (keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys),

  clearDataAsync: (): Promise<void> => AsyncStorage.clear(),
};

/** For readers that go on with their default when the store fails or holds something unreadable. */
export async function loadOr<T>(key: string, whenAbsent: T): Promise<T> {
  try {
    return (await StorageUtil.loadDataAsync<T>(key, whenAbsent)) ?? whenAbsent;
  } catch {
    return whenAbsent;
  }
}
