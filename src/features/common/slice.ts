import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PhoneArea, PhoneLocation } from './model';

export interface CommonState {
  phoneAreaList: PhoneArea[];
  phoneAreaListV2: PhoneArea[];
  /** The phone's last position, or the address found for it. */
  locationInfo: PhoneLocation | null;
}
declare module '../../store/state' {
  interface RootState {
    common: CommonState;
  }
}

const initialState: CommonState = { phoneAreaList: [], phoneAreaListV2: [], locationInfo: null };

export const commonSlice = createSlice({
  name: 'common',
  initialState,
  reducers: {
    updatePhoneAreas(state, { payload }: PayloadAction<PhoneArea[]>) {
      state.phoneAreaList = payload;
    },
    updatePhoneAreasV2(state, { payload }: PayloadAction<PhoneArea[]>) {
      state.phoneAreaListV2 = payload;
    },
    updateLocationInfo(state, { payload }: PayloadAction<PhoneLocation | null>) {
      state.locationInfo = payload;
    },
  },
});
export const { updatePhoneAreas, updatePhoneAreasV2, updateLocationInfo } = commonSlice.actions;
