import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from '../values/model';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from '../values/reports';
import type { OrderInfo } from './model';
import {
  endWaiting,
  noPendingSetting,
  type PendingSetting,
  readReport,
  restartWaiting,
} from './pendingSettings';
import { orderSent, orderTold } from './sentOrders';

/** State of the device whose home screen is open: raw reports, and the values derived from them. */
export interface OpenDeviceState<Formatted> {
  info: DeviceStatusInfo;
  formattedInfo: Formatted;
  pending: PendingSetting;
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}

export function createOpenDeviceSlice<Name extends string, Formatted extends OrderInfo>(
  name: Name,
  format: (info: DeviceStatusInfo) => Formatted,
) {
  const show = (info: DeviceStatusInfo, last: PendingSetting): OpenDeviceState<Formatted> => {
    const { settings, pending } = readReport(info, last, format);
    return {
      info,
      formattedInfo: settings,
      pending,
      lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
    };
  };
  const initialState = show(noDeviceInfo, noPendingSetting);
  return createSlice({
    name,
    initialState,
    reducers: {
      /** Merges a detail answer or a pushed record. Missing fields keep their value. */
      update: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
        show(
          { ...noDeviceInfo, ...original(state.info), ...payload },
          original(state.pending) ?? noPendingSetting,
        ),
      reset: ({ pending }) => ({ ...initialState, pending }),
    },
    extraReducers: (builder) =>
      builder
        .addCase(orderSent, (state, { payload }) => {
          state.pending = restartWaiting(state.pending, payload);
        })
        .addCase(orderTold, (state, { payload }) =>
          show(original(state.info) ?? noDeviceInfo, endWaiting(state.pending, payload)),
        ),
  });
}
