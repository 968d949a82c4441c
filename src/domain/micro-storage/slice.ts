import { createSlice, type Draft, original, type PayloadAction } from '@reduxjs/toolkit';
import { type MicroStoragePhase, MicroStoragePhaseType } from '@/domain/device/model/phases';
import type { LinkedDeviceInfo } from '@/domain/device/model/records';
import {
  endWaiting,
  noPendingSetting,
  type PendingSetting,
  readReport,
  restartWaiting,
} from '@/domain/device/orders/pendingSettings';
import { orderSent, orderTold } from '@/domain/device/orders/sentOrders';
import type { DeviceStatusInfo, LastUpdateTimeInfo } from '@/domain/device/values/model';
import { noDeviceInfo, transformDeviceLastUpdateTimeInfo } from '@/domain/device/values/reports';
import type { StrategyInfo } from './model';
import { transformPhaseStatus, transformStrageyInfo } from './transforms';

/** State of the unit whose home screen is open. */
export interface MicroStorageState {
  info: DeviceStatusInfo;
  strategyInfo: StrategyInfo;
  pending: PendingSetting;
  linkedDevice: LinkedDeviceInfo;
  /** Total power of the linked devices, in W. Null if none of them reports. */
  commonInfo: {
    meterTotalPower: number | null;
    /** L1, L2, L3. */
    phaseTotalPower: (number | null)[];
    socketTotalPower: number | null;
    phaseType: MicroStoragePhase;
  };
  lastUpdateTimeInfo: LastUpdateTimeInfo;
}
declare module '@/store/state' {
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
  pending: noPendingSetting,
  linkedDevice: { meterList: [], socketList: [] },
  commonInfo: {
    meterTotalPower: null,
    phaseTotalPower: [],
    socketTotalPower: null,
    phaseType: MicroStoragePhaseType.NONE,
  },
  lastUpdateTimeInfo: transformDeviceLastUpdateTimeInfo(noDeviceInfo),
};

/** Merges a detail answer or a pushed record. Missing fields keep their value. */
function update(state: Draft<MicroStorageState>, news: Partial<DeviceStatusInfo>): void {
  const info = { ...noDeviceInfo, ...original(state.info), ...news };
  const { settings, pending } = readReport(info, state.pending, transformStrageyInfo);
  state.info = info;
  state.strategyInfo = settings;
  state.pending = pending;
  state.lastUpdateTimeInfo = transformDeviceLastUpdateTimeInfo(info);
  state.commonInfo.phaseType = transformPhaseStatus(info);
}

export const microStorageSlice = createSlice({
  name: 'microStorage',
  initialState,
  reducers: {
    updateMicroStorageInfo: (state, { payload }: PayloadAction<Partial<DeviceStatusInfo>>) =>
      update(state, payload),
    updateMicroStorageLinkedDevice(state, { payload }: PayloadAction<Partial<LinkedDeviceInfo>>) {
      state.linkedDevice = { meterList: payload.meterList ?? [], socketList: payload.socketList ?? [] };
    },
    updateMicroStorageCommonInfo(
      state,
      { payload }: PayloadAction<Partial<MicroStorageState['commonInfo']>>,
    ) {
      Object.assign(state.commonInfo, payload);
    },
    resetMicroStorage: ({ pending }) => ({ ...initialState, pending }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(orderSent, (state, { payload }) => {
        state.pending = restartWaiting(state.pending, payload);
      })
      .addCase(orderTold, (state, { payload }) => {
        state.pending = endWaiting(state.pending, payload);
        update(state, {});
      }),
});
export const {
  updateMicroStorageInfo,
  updateMicroStorageLinkedDevice,
  updateMicroStorageCommonInfo,
  resetMicroStorage,
} = microStorageSlice.actions;
