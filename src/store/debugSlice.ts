import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ApiLog } from '@/net/client';

declare module './state' {
  interface RootState {
    debugInfo: { apiList: ApiLog[] };
  }
}

const KEPT_LOGS = 200;

/** The exchanges that the developer pages show; never stored. */
export const debugSlice = createSlice({
  name: 'debugInfo',
  initialState: { apiList: [] as ApiLog[] },
  reducers: {
    addApiLog(state, { payload }: PayloadAction<ApiLog>) {
      state.apiList = [...state.apiList, payload].slice(-KEPT_LOGS);
    },
  },
});
export const { addApiLog } = debugSlice.actions;
