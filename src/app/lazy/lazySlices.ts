import { smartMeterSlice } from '../../domain/device/meter/slice';
import { smartSocketSlice } from '../../domain/device/socket/slice';
import { microStorageSlice } from '../../domain/micro-storage/slice';

/** What only screens that load late ask the store for. */
export const lazyReducers = {
  microStorage: microStorageSlice.reducer,
  smartMeter: smartMeterSlice.reducer,
  smartSocket: smartSocketSlice.reducer,
};
