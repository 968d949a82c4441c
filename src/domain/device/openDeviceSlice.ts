import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo, OrderInfo } from './model/orders';
import { noOrder, type OrderProgress, orderSent, readReport, startAnew } from './orders/followOrder';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from './transforms/deviceStatus';

/** The device whose home screen is open: its raw reports, and the values made from them. */
export interface OpenDeviceState<Formatted> {
  info: DeviceStatusInfo;
  formattedInfo: Formatted;
  order: OrderProgress;
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}

export function createOpenDeviceSlice<Name extends string, Formatted extends OrderInfo>(
  name: Name,
  format: (info: DeviceStatusInfo) => Formatted,
) {
  const show = (info: DeviceStatusInfo, last: OrderProgress): OpenDeviceState<Formatted> => {
    const { settings, order } = readReport(info, last, format);
    return {
      info,
      formattedInfo: settings,
      order,
      lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
    };
  };
  const initialState = show(noDeviceInfo, noOrder);
  return createSlice({
    name,
    initialState,
    reducers: {
      /** Takes a detail answer or a pushed record. Fields that it lacks stay as they are. */
      update: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
        show({ ...noDeviceInfo, ...original(state.info), ...payload }, original(state.order) ?? noOrder),
      reset: () => initialState,
    },
    extraReducers: (builder) =>
      builder.addCase(orderSent, (state) => {
        state.order = startAnew(state.order);
      }),
  });
}
