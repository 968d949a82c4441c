import { createOpenDeviceSlice, type OpenDeviceState } from '../orders/openDeviceSlice';
import type { SmartSocketFormattedInfo } from './model';
import { transformStrageyInfo } from './transforms';

declare module '@/store/state' {
  interface RootState {
    smartSocket: OpenDeviceState<SmartSocketFormattedInfo>;
  }
}

export const smartSocketSlice = createOpenDeviceSlice('smartSocket', transformStrageyInfo);
export const { update: updateSmartSocketInfo, reset: resetSmartSocket } = smartSocketSlice.actions;
