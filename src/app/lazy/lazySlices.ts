import type { Reducer } from '@reduxjs/toolkit';
import { smartMeterSlice } from '@/domain/device/meter/slice';
import { smartSocketSlice } from '@/domain/device/socket/slice';
import { microStorageSlice } from '@/domain/micro-storage/slice';
import type { LazyState } from '../store/RootStore';

/** State that only late screens use. The app does not compile if one is missing here. */
export const lazyReducers = {
  microStorage: microStorageSlice.reducer,
  smartMeter: smartMeterSlice.reducer,
  smartSocket: smartSocketSlice.reducer,
} satisfies { [Name in keyof LazyState]: Reducer<LazyState[Name]> };
