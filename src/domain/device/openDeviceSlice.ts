import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo, OrderInfo } from './model/orders';
import { orderSent, orderTold } from './orders/sentOrders';
import { hearOf, noWish, readReport, tryAgain, type Wish } from './orders/wishes';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from './transforms/deviceStatus';

/** State of the device whose home screen is open: raw reports, and the values derived from them. */
export interface OpenDeviceState<Formatted> {
  info: DeviceStatusInfo;
  formattedInfo: Formatted;
  wish: Wish;
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}

export function createOpenDeviceSlice<Name extends string, Formatted extends OrderInfo>(
  name: Name,
  format: (info: DeviceStatusInfo) => Formatted,
) {
  const show = (info: DeviceStatusInfo, last: Wish): OpenDeviceState<Formatted> => {
    const { settings, wish } = readReport(info, last, format);
    return {
      info,
      formattedInfo: settings,
      wish,
      lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
    };
  };
  const initialState = show(noDeviceInfo, noWish);
  return createSlice({
    name,
    initialState,
    reducers: {
      /** Merges a detail answer or a pushed record. Missing fields keep their value. */
      update: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
        show({ ...noDeviceInfo, ...original(state.info), ...payload }, original(state.wish) ?? noWish),
      reset: ({ wish }) => ({ ...initialState, wish }),
    },
    extraReducers: (builder) =>
      builder
        .addCase(orderSent, (state, { payload }) => {
          state.wish = tryAgain(state.wish, payload);
        })
        .addCase(orderTold, (state, { payload }) =>
          show(original(state.info) ?? noDeviceInfo, hearOf(state.wish, payload)),
        ),
  });
}
