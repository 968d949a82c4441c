import type { Store } from '@reduxjs/toolkit';
import { watchAccountEffect } from '../../domain/account/effects';
import { watchDialogEffect } from '../../domain/account/start-dialogs/startDialogs';
import { watchChartEffect } from '../../domain/charts/effects';
import { watchCloudEffect } from '../../domain/cloud/effects';
import { watchAlarmEffect, watchMessageEffect } from '../../domain/device/alarms/effects';
import { watchDeviceEffect } from '../../domain/device/effects';
import { watchLayoutEffect } from '../../domain/device/layout/effects';
import { watchStrategyEffect } from '../../domain/device/micro-storage/strategies/effects';
import { watchHouseEffect } from '../../domain/house/effects';
import { watchSmartEffect } from '../../domain/house/smart-mode/effects';
import { watchElecSettingsEffect } from '../../domain/house/tariffs/effects';
import { watchPlacesEffect } from '../../domain/places/effects';
import type { RootState } from '../../store/state';

/** What is asked for once the first screen stands. */
export function watchLazyRequests(store: Store<RootState>): void {
  watchCloudEffect();
  watchPlacesEffect();
  watchAccountEffect();
  watchDialogEffect(store);
  watchHouseEffect();
  watchDeviceEffect();
  watchAlarmEffect();
  watchMessageEffect();
  watchLayoutEffect();
  watchStrategyEffect();
  watchSmartEffect();
  watchElecSettingsEffect();
  watchChartEffect();
}
