import { useSyncExternalStore } from 'react';
import { getFrontPage, watchFrontPage } from './navigation';

/** Returns the key of the visible screen, for views that lie above all screens but belong to one of them. */
export const useFrontPage = (): string | undefined => useSyncExternalStore(watchFrontPage, getFrontPage);
