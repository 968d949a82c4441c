import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { DataCenterType } from '@/config/ApiConfig';
import type { DataCenterState } from '@/core/dataCenter';

declare module './state' {
  interface RootState {
    dataCenter: DataCenterState;
  }
}

const initialState: DataCenterState = { key: DataCenterType.CHINA.key, userArea: null };

export const dataCenterSlice = createSlice({
  name: 'dataCenter',
  initialState,
  reducers: {
    updateDataCenter(state, { payload }: PayloadAction<Partial<DataCenterState>>) {
      if (payload.key) state.key = payload.key;
      if (payload.userArea) state.userArea = payload.userArea;
    },
  },
});
export const { updateDataCenter } = dataCenterSlice.actions;
