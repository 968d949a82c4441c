import type { Store } from '@reduxjs/toolkit';
import { afterEarlyLive } from '../features/house/earlyLive';
import { watchLiveEffect } from '../features/house/liveEffects';
import { watchLate } from '../store/effects';
import type { RootState } from '../store/state';

/**
 * Each feature binds its request types: here what Home shows first, in `lateRequests.ts` all others. A type
 * that none binds does nothing.
 */
export function watchRequests(store: Store<RootState>): void {
  watchLiveEffect();
  watchLate(async () => {
    await afterEarlyLive();
    (await import('./lateRequests')).watchLateRequests(store);
  });
}
