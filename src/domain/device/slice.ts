import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { resetStoreHouse } from '../house/slice';
import type { DeviceListItem } from './model/records';

/** The devices of the current house. */
export interface DeviceState {
  isGettingDevice: boolean;
  deviceList: DeviceListItem[];
  /** Just added to the house. */
  deviceNewAddedList: DeviceListItem[];
  /** Device id to whether the user may control it. */
  deviceControlInfo: Record<string, boolean>;
  /** Serial number to product model. */
  deviceModelInfo: Record<string, string>;
}
declare module '../../store/state' {
  interface RootState {
    device: DeviceState;
  }
}

const initialState: DeviceState = {
  isGettingDevice: true,
  deviceList: [],
  deviceNewAddedList: [],
  deviceControlInfo: {},
  deviceModelInfo: {},
};

export const deviceSlice = createSlice({
  name: 'device',
  initialState,
  reducers: {
    setGettingDevice(state, { payload }: PayloadAction<boolean>) {
      state.isGettingDevice = payload;
    },
    setDeviceList(state, { payload }: PayloadAction<DeviceListItem[] | null | undefined>) {
      state.deviceList = payload ?? [];
      state.isGettingDevice = false;
    },
    setDeviceNewAddedList(state, { payload }: PayloadAction<DeviceListItem[] | null | undefined>) {
      state.deviceNewAddedList = payload ?? [];
    },
    setDeviceControlInfo(state, { payload }: PayloadAction<Record<string, boolean> | null | undefined>) {
      state.deviceControlInfo = payload ?? {};
    },
    setDeviceModelInfo(state, { payload }: PayloadAction<Record<string, string> | null | undefined>) {
      state.deviceModelInfo = payload ?? {};
    },
  },
  // Another house: nothing of the former one stays on screen until its own devices come.
  extraReducers: (builder) => builder.addCase(resetStoreHouse, () => initialState),
});
export const {
  setGettingDevice,
  setDeviceList,
  setDeviceNewAddedList,
  setDeviceControlInfo,
  setDeviceModelInfo,
} = deviceSlice.actions;
