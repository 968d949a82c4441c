import { watchCommonEffect } from '../features/common/effects';

/** Each feature binds its request types here; a type that none binds does nothing. */
export function watchRequests(): void {
  watchCommonEffect();
}
