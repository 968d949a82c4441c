import { smartMeterSlice } from '../../domain/device/meter/slice';
import { microStorageSlice } from '../../domain/device/micro-storage/slice';
import { smartSocketSlice } from '../../domain/device/socket/slice';

/** What only screens that load late ask the store for. */
export const lazyReducers = {
  microStorage: microStorageSlice.reducer,
  smartMeter: smartMeterSlice.reducer,
  smartSocket: smartSocketSlice.reducer,
};
