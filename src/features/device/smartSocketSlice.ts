import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from './model/microStorage';
import type { SmartSocketFormattedInfo } from './model/socket';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from './transforms/deviceStatus';
import { transformStrageyInfo } from './transforms/socket';

/** The socket whose home screen is open. */
export interface SmartSocketState {
  info: DeviceStatusInfo;
  formattedInfo: SmartSocketFormattedInfo;
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}
declare module '../../store/state' {
  interface RootState {
    smartSocket: SmartSocketState;
  }
}

const show = (info: DeviceStatusInfo): SmartSocketState => ({
  info,
  formattedInfo: transformStrageyInfo(info),
  lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
});
const initialState = show(noDeviceInfo);

export const smartSocketSlice = createSlice({
  name: 'smartSocket',
  initialState,
  reducers: {
    /** A detail answer or a pushed record; members that it lacks stay. */
    updateSmartSocketInfo: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
      show({ ...noDeviceInfo, ...original(state)?.info, ...payload }),
    resetSmartSocket: () => initialState,
  },
});
export const { updateSmartSocketInfo, resetSmartSocket } = smartSocketSlice.actions;
