import type { Store } from '@reduxjs/toolkit';
import { watchAccountEffect } from '../features/account/effects';
import { watchCommonEffect } from '../features/common/effects';
import { afterEarlyLive } from '../features/house/earlyLive';
import { watchLiveEffect } from '../features/house/liveEffects';
import { watchLate } from '../store/effects';
import type { RootState } from '../store/state';

/**
 * Each feature binds its request types: here those that the first screens ask for, in `lateRequests.ts`
 * all others. A type that none binds does nothing.
 */
export function watchRequests(store: Store<RootState>): void {
  watchCommonEffect();
  watchAccountEffect();
  watchLiveEffect();
  watchLate(async () => {
    await afterEarlyLive();
    (await import('./lateRequests')).watchLateRequests(store);
  });
}
