import type { Store } from '@reduxjs/toolkit';
import { watchAccountEffect } from '../features/account/effects';
import { watchDialogEffect } from '../features/account/startDialogs';
import { watchChartEffect } from '../features/charts/effects';
import { watchCommonEffect } from '../features/common/effects';
import { watchDeviceEffect } from '../features/device/effects';
import type { RootState } from '../store/state';

/** Each feature binds its request types here; a type that none binds does nothing. */
export function watchRequests(store: Store<RootState>): void {
  watchCommonEffect();
  watchDeviceEffect();
  watchChartEffect();
  watchAccountEffect();
  watchDialogEffect(store);
}
