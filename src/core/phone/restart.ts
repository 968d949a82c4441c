import { reloadAppAsync } from 'expo';

/** Starts the app's script anew, so that every screen takes the changed settings. */
export const restartApp = (): Promise<void> => reloadAppAsync();

/** Whether the app could be loaded anew from its site. Phones get new versions from their store. */
export const isSiteThere = async (): Promise<boolean> => false;
