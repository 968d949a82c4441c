import * as SecureStore from 'expo-secure-store';

/** An iPhone's backup would otherwise carry the session to other phones. */
const OPTIONS = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/** Texts that must not lie in the clear: the phone's keychain or keystore. */
export const secureStorage = {
  load: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  save: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text, OPTIONS),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
