import { microStorageSlice } from '../features/device/microStorageSlice';
import { smartMeterSlice } from '../features/device/smartMeterSlice';
import { smartSocketSlice } from '../features/device/smartSocketSlice';

/** What only screens that load late ask the store for. */
export const lateReducers = {
  microStorage: microStorageSlice.reducer,
  smartMeter: smartMeterSlice.reducer,
  smartSocket: smartSocketSlice.reducer,
};
