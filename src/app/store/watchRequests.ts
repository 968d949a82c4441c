import type { Store } from '@reduxjs/toolkit';
import { afterEarlyLive } from '@/domain/house/live/earlyLive';
import { watchLiveEffect } from '@/domain/house/live/effects';
import { watchLazily } from '@/store/effects';
import type { RootState } from '@/store/state';

/** Binds request types to their workers: here the first values of Home, in `lazyRequests.ts` all others. */
export function watchRequests(store: Store<RootState>): void {
  watchLiveEffect();
  watchLazily(async () => {
    await afterEarlyLive();
    (await import('../lazy/lazyRequests')).watchLazyRequests(store);
  });
}
