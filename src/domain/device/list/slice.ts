import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isSame } from '@/core/values/json';
import { resetStoreHouse } from '@/domain/house/current/slice';
import type { DeviceDetailInfo, DeviceListItem } from '../model/records';

/** Devices of the current house. */
export interface DeviceState {
  isGettingDevice: boolean;
  deviceList: DeviceListItem[];
  /** Devices that were just added. */
  deviceNewAddedList: DeviceListItem[];
  /** Device id to whether it can be controlled. */
  deviceControlInfo: Record<string, boolean>;
  /** Serial number to product model. */
  deviceModelInfo: Record<string, string>;
}
declare module '@/store/state' {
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
    /** Marks devices as connected without reloading the list. */
    endNoNetwork(state, { payload: ids }: PayloadAction<DeviceListItem['deviceId'][]>) {
      for (const device of state.deviceList) if (ids.includes(device.deviceId)) device.hasNoNetwork = false;
    },
    /** Somebody may have renamed a device since the list was loaded. Messages about its orders name it from here. */
    noteDeviceName(
      state,
      { payload: { deviceId, name } }: PayloadAction<Pick<DeviceDetailInfo, 'deviceId' | 'name'>>,
    ) {
      const device = state.deviceList.find((each) => isSame(each.deviceId, deviceId));
      if (device && name) device.deviceName = name;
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
  // Clears the devices when the user switches houses.
  extraReducers: (builder) => builder.addCase(resetStoreHouse, () => initialState),
});
export const {
  setGettingDevice,
  setDeviceList,
  endNoNetwork,
  noteDeviceName,
  setDeviceNewAddedList,
  setDeviceControlInfo,
  setDeviceModelInfo,
} = deviceSlice.actions;
