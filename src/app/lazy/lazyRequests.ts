import type { Store } from '@reduxjs/toolkit';
import { watchAccountEffect } from '@/domain/account/effects';
import { watchDialogEffect } from '@/domain/account/start-dialogs/startDialogs';
import { watchChartEffect } from '@/domain/charts/effects';
import { watchCloudEffect } from '@/domain/cloud/effects';
import { watchAlarmEffect, watchMessageEffect } from '@/domain/device/alarms/effects';
import { watchDeviceEffect } from '@/domain/device/effects';
import { watchHouseEffect } from '@/domain/house/effects';
import { watchStrategyEffect } from '@/domain/micro-storage/strategies/effects';
import { watchLayoutEffect } from '@/domain/panel-layout/effects';
import { watchPlacesEffect } from '@/domain/places/effects';
import { watchSmartEffect } from '@/domain/smart-mode/effects';
import { watchElecSettingsEffect } from '@/domain/tariffs/effects';
import type { RequestType } from '@/store/effects';
import type { RootState } from '@/store/state';

/** Binds the workers of all requests that the first screen does not send. It does not compile if one is missing. */
export const watchLazyRequests = (store: Store<RootState>) =>
  ({
    ...watchCloudEffect(),
    ...watchPlacesEffect(),
    ...watchAccountEffect(),
    ...watchDialogEffect(store),
    ...watchHouseEffect(),
    ...watchDeviceEffect(),
    ...watchAlarmEffect(),
    ...watchMessageEffect(),
    ...watchLayoutEffect(),
    ...watchStrategyEffect(),
    ...watchSmartEffect(),
    ...watchElecSettingsEffect(),
    ...watchChartEffect(),
  }) satisfies Record<RequestType, object>;
