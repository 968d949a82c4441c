import * as SecureStore from 'expo-secure-store';

/** Keeps the session out of backups, which would restore it on other iPhones. */
const OPTIONS = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/** Stores texts encrypted, in the phone's keychain or keystore. */
export const secureStorage = {
  load: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  save: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text, OPTIONS),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
