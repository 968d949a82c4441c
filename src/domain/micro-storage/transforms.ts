import { UnitField } from '@/config/unitFields';
import { limitToNow } from '@/core/clock';
import { parseCurrentDateTime } from '@/core/values/dates';
import { convertDayTime2Number, convertHourMinute2DayTime } from '@/core/values/dayTimes';
import { type JsonRecord, parseJson, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { batteryStates, fieldsByCode, findFieldValue, YES } from '@/domain/device/model/fields';
import { type MicroStoragePhase, parserMicroStoragePhaseType } from '@/domain/device/model/phases';
import type {
  DeviceDetailInfo,
  DevicePushRecord,
  DeviceRealStatus,
  ParamCategory,
} from '@/domain/device/model/records';
import { BatteryStatus, parseDeviceStatus } from '@/domain/device/model/statuses';
import { StrategyType } from '@/domain/device/orders/model';
import { readOrders } from '@/domain/device/orders/readOrders';
import type { DeviceStatusInfo } from '@/domain/device/values/model';
import { isToday } from '@/domain/device/values/reports';
import {
  type MicroStorageDetailData,
  type MicroStorageLiveData,
  type MicroStorageNetwork,
  MicroStorageNetworkType,
  type MicroStorageOutputSource,
  MicroStorageOutputSourceMode,
  MicroStorageWorkMode,
  type MicroStorageWorkModeRow,
  type PlanState,
  type StrategyInfo,
} from './model';
import type { DayPlanPeriod } from './plans/periods';

type Code = string | null | undefined;

const networks = new Map<Code, MicroStorageNetwork>([
  ['1000', MicroStorageNetworkType.WIFI],
  ['1001', MicroStorageNetworkType.GPRS],
  ['1002', MicroStorageNetworkType.ETHERNET],
]);
const outputSources = new Map<Code, MicroStorageOutputSource>([
  ['1000', MicroStorageOutputSourceMode.MANUAL],
  ['1001', MicroStorageOutputSourceMode.BASE_METER],
  ['1002', MicroStorageOutputSourceMode.BASE_SOCKET],
]);

/** Reads the unit's mode at home. */
const parseHomeMode = (code: Code): MicroStorageWorkModeRow | null => {
  if (code === '1002') return MicroStorageWorkMode.PERSONAL_USE;
  return code === '1001' ? MicroStorageWorkMode.ELEC_COST : null;
};
const parseWorkMode = (running: Code, atHome: Code): MicroStorageWorkModeRow | null => {
  if (running === '1001') return MicroStorageWorkMode.PORTABLE_OUTDOOR;
  return running === '1000' ? parseHomeMode(atHome) : null;
};

// ---- Live values ----

type Values = Omit<MicroStorageLiveData, 'deviceId' | 'updateTimestamp'>;

export function transformMicroStorageFieldListData(categories: ParamCategory[]): Values {
  const fields = fieldsByCode(categories);
  const code = (name: string) => fields.get(name)?.orgValue;
  const number = (name: string) => toNumber(fields.get(name)?.value);
  const batteryPower = number(UnitField.BATTERY_POWER);
  const outputs = [number(UnitField.OUTLET_POWER), number(UnitField.SECOND_OUTLET_POWER)].filter(
    (output) => output !== null,
  );
  return {
    batteryStatus: batteryStates.get(code(UnitField.BATTERY_STATE)) ?? BatteryStatus.None,
    batterySoc: number(UnitField.BATTERY_LEVEL),
    batteryPower: batteryPower && Math.abs(batteryPower),
    isHeating: fields.has(UnitField.HEATING) ? code(UnitField.HEATING) === YES : null,
    heatingPower: 60,
    solarPower: number(UnitField.SOLAR_POWER) ?? number(UnitField.PANEL_POWER),
    wirePower: number(UnitField.AC_INPUT_POWER),
    acInputPower: number(UnitField.AC_INPUT_POWER),
    outputPower: outputs.length ? outputs.reduce((sum, output) => sum + output) : null,
    dailyProduced: number(UnitField.SOLAR_ENERGY),
    dailyConsumed: number(UnitField.CONSUMPTION_ENERGY),
    dailyCharged: number(UnitField.CHARGED_ENERGY),
    dailyDischarged: number(UnitField.DISCHARGED_ENERGY),
    dailyOutput: number(UnitField.OUTPUT_ENERGY),
    workMode: parseWorkMode(code(UnitField.RUNNING_MODE), code(UnitField.HOME_MODE)),
    networkType: fields.has(UnitField.NETWORK)
      ? (networks.get(code(UnitField.NETWORK)) ?? MicroStorageNetworkType.UNKNOWN)
      : null,
    pvConnected: [code(UnitField.PANELS_CONNECTED), code(UnitField.MORE_PANELS_CONNECTED)].includes(YES),
  };
}

/** Returns the phase that a unit is connected to. */
export const transformPhaseStatus = (
  info?: {
    realStatus?: DeviceRealStatus | null;
  } | null,
): MicroStoragePhase => parserMicroStoragePhaseType(toRecord(parseJson(info?.realStatus?.extend))['dbxw']);

/** Ignores data of an earlier day, so that they are never shown as live. */
export const transformMicroStorageDetailInfo = (
  detail: DeviceDetailInfo,
  timeZone?: string | null,
): MicroStorageDetailData => ({
  ...transformMicroStorageFieldListData(
    isToday(detail.collectionTime, timeZone || detail.timeZone) ? (detail.paramCategoryList ?? []) : [],
  ),
  state: parseDeviceStatus(detail.deviceState),
  deviceId: detail.deviceId,
  phaseType: transformPhaseStatus(detail),
  updateTimestamp: limitToNow(detail.collectionTime),
});

export const transformMicroStorageWebSocketInfo = ({
  deviceId,
  collectionTime,
  realStatus,
}: DevicePushRecord): MicroStorageLiveData => ({
  ...transformMicroStorageFieldListData(realStatus?.data ?? []),
  deviceId,
  updateTimestamp: collectionTime,
});

// ---- Settings ----

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
/** First field codes of the hourly tables. */
const PLAN_STATE = 25_500;
const PLAN_POWER = 25_524;
/** Only every second code is a demand. */
const DEMAND = 26_000;

const planStates = new Map<Code, PlanState>([
  ['1000', 'STATIC'],
  ['1001', 'CHARGING'],
  ['1002', 'DISCHARGE'],
]);

/** Returns today's plan from 00:00 to 24:00. Hours with the same state and power are joined. */
export function transformBatteryChargeModeValue(categories: ParamCategory[]): DayPlanPeriod[] | null {
  if (!categories.length) return null;
  const fields = fieldsByCode(categories);
  const codeOf = (first: number, hour: number) => fields.get(String(first + hour))?.orgValue;
  const states = HOURS.map((hour) => planStates.get(codeOf(PLAN_STATE, hour)));
  if (!states.some(Boolean)) return [];

  const periods: DayPlanPeriod[] = [];
  for (const hour of HOURS) {
    const type = states[hour] ?? 'STATIC';
    const power = codeOf(PLAN_POWER, hour) ?? null;
    const endTime = convertHourMinute2DayTime(hour + 1);
    const last = periods.at(-1);
    // An idle battery has no power, whatever the field says.
    if (last?.type === type && (type === 'STATIC' || last.power === power)) last.endTime = endTime;
    else periods.push({ startTime: convertHourMinute2DayTime(hour), endTime, type, power });
  }
  return periods;
}

/** Returns the planned consumption of the house for each hour, in W. */
export function transformElectricityDemandDetailsValue(categories: ParamCategory[]): number[] | null {
  if (!categories.length) return null;
  const fields = fieldsByCode(categories);
  const demands = HOURS.map((hour) => fields.get(String(DEMAND + 2 * hour)));
  return demands.some(Boolean) ? demands.map((field) => toNumber(field?.orgValue) ?? 0) : [];
}

/** A pending order for one of the home modes decides. Otherwise the unit's own codes do. */
function readWorkMode(dataFor: ReturnType<typeof readOrders>['dataFor'], real: ParamCategory[]) {
  const data = dataFor(StrategyType.PERSONAL_USE, StrategyType.ELEC_COST);
  const atHome = findFieldValue(data, UnitField.HOME_MODE)?.orgValue;
  const mode =
    data === real
      ? parseWorkMode(findFieldValue(data, UnitField.RUNNING_MODE)?.orgValue, atHome)
      : parseHomeMode(atHome);
  return mode ?? MicroStorageWorkMode.PERSONAL_USE;
}

export function transformStrageyInfo(info: DeviceStatusInfo): StrategyInfo {
  const { real, dataFor, orders } = readOrders(info);
  const output = findFieldValue(dataFor(StrategyType.OUTPUT_SOURCE), UnitField.OUTPUT_SOURCE)?.orgValue;
  return {
    ...orders,
    emergencyPower: toNumber(findFieldValue(dataFor(StrategyType.EMERGENCY_POWER), UnitField.RESERVE)?.value),
    workMode: readWorkMode(dataFor, real),
    todayBatteryChargePlan: transformBatteryChargeModeValue(dataFor(StrategyType.ELEC_COST)),
    eleDemandHourDetails: transformElectricityDemandDetailsValue(dataFor(StrategyType.ELECTRICITY_DEMAND)),
    outputSourcePolicyMode: outputSources.get(output) ?? MicroStorageOutputSourceMode.MANUAL,
  };
}

/** Returns the period of a plan for the current time at the house. */
export function findChargingNowPeriod<Period extends { startTime: string; endTime: string }>(
  plan: Period[] | null | undefined,
  zone?: string | null,
): Period | null {
  const { hour, minute } = parseCurrentDateTime(zone);
  const now = hour * 60 + minute;
  const isNow = ({ startTime, endTime }: Period) =>
    convertDayTime2Number(startTime) <= now && now < convertDayTime2Number(endTime);
  return plan?.find(isNow) ?? null;
}

export const findEleDemandNowPeriod = (
  demands: number[] | null | undefined,
  zone?: string | null,
): number | null => demands?.[parseCurrentDateTime(zone).hour] ?? null;

// ---- Saved strategies ----

const strategyOf = (answer: unknown): JsonRecord => toRecord(toRecord(answer)['strategy']);

export const transformEmergencyPower = (answer: unknown): { ratio: number | null } => ({
  ratio: toNumber(strategyOf(answer)['reservePower']),
});

export const transformEstimatedConsumption = (answer: unknown): JsonRecord[] =>
  toList(strategyOf(answer)['details']).map(toRecord);

/** Reads the control of the unit's output. Everything but 2 means automatic. */
export const transformOutputSouce = (answer: unknown): { policyMode: string | null; isAuto: boolean } => ({
  policyMode: toText(strategyOf(answer)['policyMode']),
  isAuto: toNumber(strategyOf(answer)['isAutomatic']) !== 2,
});
