import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from './model/orders';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from './transforms/deviceStatus';

/** The device whose home screen is open: all that it said, and what the screen makes of it. */
export interface OpenDeviceState<Formatted> {
  info: DeviceStatusInfo;
  formattedInfo: Formatted;
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}

export function createOpenDeviceSlice<Name extends string, Formatted extends object>(
  name: Name,
  format: (info: DeviceStatusInfo) => Formatted,
) {
  const show = (info: DeviceStatusInfo): OpenDeviceState<Formatted> => ({
    info,
    formattedInfo: format(info),
    lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
  });
  const initialState = show(noDeviceInfo);
  return createSlice({
    name,
    initialState,
    reducers: {
      /** A detail answer or a pushed record; members that it lacks stay. */
      update: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
        show({ ...noDeviceInfo, ...original(state.info), ...payload }),
      reset: () => initialState,
    },
  });
}
