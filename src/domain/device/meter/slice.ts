import { createOpenDeviceSlice, type OpenDeviceState } from '../orders/openDeviceSlice';
import type { SmartMeterFormattedInfo } from './model';
import { transformStrageyInfo } from './transforms';

declare module '@/store/state' {
  interface RootState {
    smartMeter: OpenDeviceState<SmartMeterFormattedInfo>;
  }
}

export const smartMeterSlice = createOpenDeviceSlice('smartMeter', transformStrageyInfo);
export const { update: updateSmartMeterInfo, reset: resetSmartMeter } = smartMeterSlice.actions;
