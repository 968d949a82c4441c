import type { SmartMeterFormattedInfo } from './model/meter';
import { createOpenDeviceSlice, type OpenDeviceState } from './openDeviceSlice';
import { transformStrageyInfo } from './transforms/meter';

declare module '../../store/state' {
  interface RootState {
    smartMeter: OpenDeviceState<SmartMeterFormattedInfo>;
  }
}

export const smartMeterSlice = createOpenDeviceSlice('smartMeter', transformStrageyInfo);
export const { update: updateSmartMeterInfo, reset: resetSmartMeter } = smartMeterSlice.actions;
