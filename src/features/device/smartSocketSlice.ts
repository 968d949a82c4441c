import type { SmartSocketFormattedInfo } from './model/socket';
import { createOpenDeviceSlice, type OpenDeviceState } from './openDeviceSlice';
import { transformStrageyInfo } from './transforms/socket';

declare module '../../store/state' {
  interface RootState {
    smartSocket: OpenDeviceState<SmartSocketFormattedInfo>;
  }
}

export const smartSocketSlice = createOpenDeviceSlice('smartSocket', transformStrageyInfo);
export const { update: updateSmartSocketInfo, reset: resetSmartSocket } = smartSocketSlice.actions;
