import type { Store } from '@reduxjs/toolkit';
import { watchAccountEffect } from '../features/account/effects';
import { watchDialogEffect } from '../features/account/startDialogs';
import { watchChartEffect } from '../features/charts/effects';
import { watchCommonEffect } from '../features/common/effects';
import { watchDeviceEffect } from '../features/device/effects';
import { watchHouseEffect } from '../features/house/effects';
import type { RootState } from '../store/state';

/** What is asked for once the first screen stands. */
export function watchLateRequests(store: Store<RootState>): void {
  watchCommonEffect();
  watchAccountEffect();
  watchDialogEffect(store);
  watchHouseEffect();
  watchDeviceEffect();
  watchChartEffect();
}
