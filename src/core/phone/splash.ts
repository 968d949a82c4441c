import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the phone's start picture visible until the first page is ready. */
export const keepSplash = (): void => void preventAutoHideAsync();
export const hideSplash = (): void => hide();
