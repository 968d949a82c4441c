import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from '../device/model/orders';
import { type MicroStoragePhase, MicroStoragePhaseType } from '../device/model/phases';
import type { LinkedDeviceInfo } from '../device/model/records';
import { noOrder, type OrderProgress, orderSent, readReport, startAnew } from '../device/orders/followOrder';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from '../device/transforms/deviceStatus';
import type { StrategyInfo } from './model';
import { transformPhaseStatus, transformStrageyInfo } from './transforms';

/** The unit whose home screen is open. */
export interface MicroStorageState {
  info: DeviceStatusInfo;
  strategyInfo: StrategyInfo;
  order: OrderProgress;
  linkedDevice: LinkedDeviceInfo;
  /** Sums over the linked devices, in W; null when none reports. */
  commonInfo: {
    meterTotalPower: number | null;
    /** L1, L2, L3. */
    phaseTotalPower: (number | null)[];
    socketTotalPower: number | null;
    phaseType: MicroStoragePhase;
  };
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}
declare module '../../store/state' {
  interface RootState {
    microStorage: MicroStorageState;
  }
}

const initialState: MicroStorageState = {
  info: noDeviceInfo,
  strategyInfo: {
    desireFuncCode: null,
    realFuncCode: null,
    realExecuteStatus: null,
    emergencyPower: null,
    isOpenQuickRefresh: false,
    workMode: null,
    todayBatteryChargePlan: null,
    eleDemandHourDetails: [],
    outputSourcePolicyMode: null,
  },
  order: noOrder,
  linkedDevice: { meterList: [], socketList: [] },
  commonInfo: {
    meterTotalPower: null,
    phaseTotalPower: [],
    socketTotalPower: null,
    phaseType: MicroStoragePhaseType.NONE,
  },
  lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(noDeviceInfo),
};

export const microStorageSlice = createSlice({
  name: 'microStorage',
  initialState,
  reducers: {
    /** A detail answer or a pushed record; members that it lacks stay. */
    updateMicroStorageInfo(state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) {
      const info = { ...noDeviceInfo, ...original(state.info), ...payload };
      state.info = info;
      const { settings, order } = readReport(info, state.order, transformStrageyInfo);
      state.strategyInfo = settings;
      state.order = order;
      state.lastUpdateTimeInfo = transformDeviceLastUpdateTimeInfo(info);
      state.commonInfo.phaseType = transformPhaseStatus(info);
    },
    updateMicroStorageLinkedDevice(state, { payload }: PayloadAction<Partial<LinkedDeviceInfo>>) {
      state.linkedDevice = { meterList: payload.meterList ?? [], socketList: payload.socketList ?? [] };
    },
    updateMicroStorageCommonInfo(
      state,
      { payload }: PayloadAction<Partial<MicroStorageState['commonInfo']>>,
    ) {
      Object.assign(state.commonInfo, payload);
    },
    resetMicroStorage: () => initialState,
  },
  extraReducers: (builder) =>
    builder.addCase(orderSent, (state) => {
      state.order = startAnew(state.order);
    }),
});
export const {
  updateMicroStorageInfo,
  updateMicroStorageLinkedDevice,
  updateMicroStorageCommonInfo,
  resetMicroStorage,
} = microStorageSlice.actions;
