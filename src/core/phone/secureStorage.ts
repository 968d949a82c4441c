import * as SecureStore from 'expo-secure-store';

/** Texts that must not lie in the clear: the phone's keychain or keystore. */
export const secureStorage = {
  load: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  save: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
