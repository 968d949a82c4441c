import type { Store } from '@reduxjs/toolkit';
import { afterEarlyLive } from '../../domain/house/earlyLive';
import { watchLiveEffect } from '../../domain/house/liveEffects';
import { watchLazily } from '../../store/effects';
import type { RootState } from '../../store/state';

/**
 * Each feature binds its request types: here what Home shows first, in `lazyRequests.ts` all others. A type
 * that none binds does nothing.
 */
export function watchRequests(store: Store<RootState>): void {
  watchLiveEffect();
  watchLazily(async () => {
    await afterEarlyLive();
    (await import('../lazy/lazyRequests')).watchLazyRequests(store);
  });
}
