import { useSyncExternalStore } from 'react';
import { getFrontPage, watchFrontPage } from './navigation';

/** For what lies above all screens but belongs to one of them. */
export const useFrontPage = (): string | undefined => useSyncExternalStore(watchFrontPage, getFrontPage);
