import { reloadAppAsync } from 'expo';

/** Starts the app's script anew, so that every screen takes the changed settings. */
export const restartApp = (): Promise<void> => reloadAppAsync();
