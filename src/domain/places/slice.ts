import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PhoneArea } from './model';

export interface CommonState {
  phoneAreaList: PhoneArea[];
  phoneAreaListV2: PhoneArea[];
}
declare module '@/store/state' {
  interface RootState {
    common: CommonState;
  }
}

const initialState: CommonState = { phoneAreaList: [], phoneAreaListV2: [] };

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
  },
});
export const { updatePhoneAreas, updatePhoneAreasV2 } = commonSlice.actions;
