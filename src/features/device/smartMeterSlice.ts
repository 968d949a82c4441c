import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { SmartMeterFormattedInfo } from './model/meter';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from './model/microStorage';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from './transforms/deviceStatus';
import { transformStrageyInfo } from './transforms/meter';

/** The meter whose home screen is open. */
export interface SmartMeterState {
  info: DeviceStatusInfo;
  formattedInfo: SmartMeterFormattedInfo;
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}
declare module '../../store/state' {
  interface RootState {
    smartMeter: SmartMeterState;
  }
}

const show = (info: DeviceStatusInfo): SmartMeterState => ({
  info,
  formattedInfo: transformStrageyInfo(info),
  lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
});
const initialState = show(noDeviceInfo);

export const smartMeterSlice = createSlice({
  name: 'smartMeter',
  initialState,
  reducers: {
    /** A detail answer or a pushed record; members that it lacks stay. */
    updateSmartMeterInfo: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
      show({ ...noDeviceInfo, ...original(state)?.info, ...payload }),
    resetSmartMeter: () => initialState,
  },
});
export const { updateSmartMeterInfo, resetSmartMeter } = smartMeterSlice.actions;
