import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** The picture that phones show by themselves while the app loads stays until there is a first page. */
export const keepSplash = (): void => void preventAutoHideAsync();
export const hideSplash = (): void => hide();
