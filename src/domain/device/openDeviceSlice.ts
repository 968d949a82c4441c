import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo, OrderInfo } from './model/orders';
import { followOrder, noOrder, type OrderProgress } from './orders/followOrder';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from './transforms/deviceStatus';

/** The device whose home screen is open: all that it said, and what the screen makes of it. */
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
  const show = (info: DeviceStatusInfo, order: OrderProgress): OpenDeviceState<Formatted> => {
    const formattedInfo = format(info);
    return {
      info,
      formattedInfo,
      order: followOrder(order, formattedInfo),
      lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(info),
    };
  };
  const initialState = show(noDeviceInfo, noOrder);
  return createSlice({
    name,
    initialState,
    reducers: {
      /** A detail answer or a pushed record; members that it lacks stay. */
      update: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
        show({ ...noDeviceInfo, ...original(state.info), ...payload }, original(state.order) ?? noOrder),
      reset: () => initialState,
    },
  });
}
