import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceListItem } from './model';

export interface DeviceState {
  isGettingDevice: boolean;
  deviceList: DeviceListItem[];
  deviceNewAddedList: DeviceListItem[];
  deviceControlInfo: Record<string, unknown>;
  deviceModelInfo: Record<string, unknown>;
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
    setDeviceList(state, { payload }: PayloadAction<DeviceListItem[] | undefined>) {
      state.deviceList = payload ?? [];
      state.isGettingDevice = false;
    },
    setDeviceNewAddedList(state, { payload }: PayloadAction<DeviceListItem[] | undefined>) {
      state.deviceNewAddedList = payload ?? [];
    },
    setDeviceControlInfo(state, { payload }: PayloadAction<Record<string, unknown> | undefined>) {
      state.deviceControlInfo = payload ?? {};
    },
    setDeviceModelInfo(state, { payload }: PayloadAction<Record<string, unknown> | undefined>) {
      state.deviceModelInfo = payload ?? {};
    },
    resetDevice: () => initialState,
  },
});
export const {
  setGettingDevice,
  setDeviceList,
  setDeviceNewAddedList,
  setDeviceControlInfo,
  setDeviceModelInfo,
  resetDevice,
} = deviceSlice.actions;
