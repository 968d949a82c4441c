import type { TextKey } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import type { MicroStoragePhase } from '@/domain/device/model/phases';
import type { DeviceId } from '@/domain/device/model/records';
import type { DeviceStatusRow } from '@/domain/device/model/statuses';
import type { OrderInfo } from '@/domain/device/orders/model';
import type { DayPlanPeriod } from './plans/periods';

/** Model of the battery unit: its settings, and the orders that change them. */

export interface MicroStorageWorkModeRow {
  key: string;
  title: TextKey;
  tips: TextKey | '';
  desc: TextKey | '';
  image: string;
  icon?: string;
  iconColor?: string;
}
const workModes = <Name extends string>(rows: Record<Name, MicroStorageWorkModeRow>) => rows;

export const MicroStorageWorkMode = workModes({
  /** The house's own use has priority. */
  PERSONAL_USE: {
    key: 'PERSONAL_USE',
    title: 'device_micro_storage_7',
    tips: 'device_micro_storage_11',
    desc: 'device_micro_storage_14',
    image: 'youxianziyong',
    icon: 'moshi-youxianziyong',
    iconColor: 'chart_orange_3',
  },
  SELL_FIRST: { key: 'sellFirst', title: 'device_micro_storage_8', tips: '', desc: '', image: '' },
  /** Charges and discharges according to a plan. */
  ELEC_COST: {
    key: 'ELEC_COST',
    title: 'device_micro_storage_9',
    tips: 'device_micro_storage_13',
    desc: 'device_micro_storage_16',
    image: 'dianfeiyouhua',
    icon: 'moshi-dianfeiyouhua',
    iconColor: 'chart_green_5',
  },
  /** For use away from the grid. */
  PORTABLE_OUTDOOR: {
    key: 'PORTABLE_OUTDOOR',
    title: 'device_micro_storage_10',
    tips: 'device_micro_storage_63',
    desc: 'device_micro_storage_17',
    image: '',
    icon: 'moshi-bianxiemoshi',
    iconColor: 'status_success',
  },
  /** Combines solar power with tariffs by the hour. */
  MIXED_OPTIMIZATION: {
    key: 'MIXED_OPTIMIZATION',
    title: 'micro_storage_mode_mix',
    tips: 'micro_storage_mode_tip',
    desc: 'micro_storage_mode_desc',
    image: 'hunhemoshi',
    icon: 'hunhemoshi2',
  },
});

export const getSupportedMicroStorageWorkModeList = (
  isWithoutPortable = false,
): MicroStorageWorkModeRow[] => {
  const { PERSONAL_USE, ELEC_COST, PORTABLE_OUTDOOR } = MicroStorageWorkMode;
  return isWithoutPortable ? [PERSONAL_USE, ELEC_COST] : [PERSONAL_USE, ELEC_COST, PORTABLE_OUTDOOR];
};

/** State of the battery during an hour of a plan. */
export const MicroStorageWorkStatus = {
  UNKNOWN: { type: 0, key: 'UNKNOWN', title: 'micro_storage_status_0' },
  STATIC: { type: 1, key: 'STATIC', title: 'micro_storage_status_1' },
  CHARGE: { type: 2, key: 'CHARGING', title: 'micro_storage_status_2' },
  DISCHARGE: { type: 3, key: 'DISCHARGE', title: 'micro_storage_status_3' },
} as const;
export type PlanState = 'STATIC' | 'CHARGING' | 'DISCHARGE';

export const MicroStorageNetworkType = {
  UNKNOWN: { type: 0, key: 'UNKNOWN' },
  WIFI: { type: 1, key: 'WIFI' },
  GPRS: { type: 2, key: 'GPRS' },
  ETHERNET: { type: 3, key: 'ETHERNET' },
} as const;
export type MicroStorageNetwork = (typeof MicroStorageNetworkType)[keyof typeof MicroStorageNetworkType];

/** Ways in which the unit finds out how much power the house needs. */
export const MicroStorageOutputSourceMode = {
  AUTOMATIC: {
    key: 'AUTOMATIC',
    type: '-1',
    mode: '-1',
    title: 'ms_output_power_3',
    subTitle: '',
    content: 'ms_output_power_4',
  },
  /** Uses the table of hourly demands. */
  MANUAL: {
    key: 'MANUAL',
    type: '0-0',
    mode: '0',
    title: 'ms_output_power_9',
    subTitle: '',
    content: 'ms_output_power_10',
  },
  BASE_METER: {
    key: 'BASE_METER',
    type: '0-1',
    mode: '1',
    title: 'ms_output_power_7',
    subTitle: '',
    content: 'ms_output_power_8',
  },
  BASE_SOCKET: {
    key: 'BASE_SOCKET',
    type: '0-2',
    mode: '2',
    title: 'ms_output_power_5',
    subTitle: '',
    content: 'ms_output_power_6',
  },
} as const;
export type MicroStorageOutputSource =
  (typeof MicroStorageOutputSourceMode)[keyof typeof MicroStorageOutputSourceMode];

export const findOutputSourceType = (type: unknown): MicroStorageOutputSource =>
  Object.values(MicroStorageOutputSourceMode).find((row) => isSame(row.type, type)) ??
  MicroStorageOutputSourceMode.MANUAL;

export const ConsumeDemandPeriodType = {
  HIGH: { type: 1, key: 'HIGH', title: 'consume_demand_period_1', short: 'high' },
  MIDDLE: { type: 2, key: 'MIDDLE', title: 'consume_demand_period_2', short: 'middle' },
  LOW: { type: 3, key: 'LOW', title: 'consume_demand_period_3', short: 'low' },
} as const;
export type ConsumeDemandPeriod = (typeof ConsumeDemandPeriodType)[keyof typeof ConsumeDemandPeriodType];

export const getAllConsumeDemandPeriodTypeList = (): ConsumeDemandPeriod[] => {
  const { LOW, MIDDLE, HIGH } = ConsumeDemandPeriodType;
  return [LOW, MIDDLE, HIGH];
};

// ---- Values for display ----

/** Settings for display. */
export interface StrategyInfo extends OrderInfo {
  /** Percent reserved for power cuts. */
  emergencyPower: number | null;
  workMode: MicroStorageWorkModeRow | null;
  /** Empty if the device has no plan, null if it has reported nothing. */
  todayBatteryChargePlan: DayPlanPeriod[] | null;
  /** W for each of 24 hours. */
  eleDemandHourDetails: number[] | null;
  outputSourcePolicyMode: MicroStorageOutputSource | null;
}

/** Live values of a unit: powers in W, energies of the day in kWh. */
export interface MicroStorageLiveData {
  batteryStatus: DeviceStatusRow;
  batterySoc: number | null;
  /** Always positive. */
  batteryPower: number | null;
  isHeating: boolean | null;
  heatingPower: number;
  solarPower: number | null;
  wirePower: number | null;
  acInputPower: number | null;
  outputPower: number | null;
  dailyProduced: number | null;
  dailyConsumed: number | null;
  dailyCharged: number | null;
  dailyDischarged: number | null;
  dailyOutput: number | null;
  workMode: MicroStorageWorkModeRow | null;
  networkType: MicroStorageNetwork | null;
  pvConnected: boolean;
  deviceId: DeviceId | null;
  updateTimestamp: number | null;
}
/** Live values from a detail answer, which also has the state and the phase. */
export interface MicroStorageDetailData extends MicroStorageLiveData {
  state: DeviceStatusRow;
  phaseType: MicroStoragePhase;
}
