import type { Store } from '@reduxjs/toolkit';
import { watchDialogEffect } from '../features/account/startDialogs';
import { watchChartEffect } from '../features/charts/effects';
import { watchDeviceEffect } from '../features/device/effects';
import { watchHouseEffect } from '../features/house/effects';
import type { RootState } from '../store/state';

/** What is asked for once somebody is signed in. */
export function watchLateRequests(store: Store<RootState>): void {
  watchDialogEffect(store);
  watchHouseEffect();
  watchDeviceEffect();
  watchChartEffect();
}
