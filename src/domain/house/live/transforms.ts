import { isSame, parseJson, toList, toNumber, toRecord, toText } from '@/core/values/json';
import type { HouseId } from '../model/records';
import {
  type HouseFlowItem,
  type HousePushedInfo,
  type HouseRealtimeInfo,
  type QuickRefreshResult,
  realtimeFields,
} from './model';

/** Rejects times before 1970 and in the far future, which calendars cannot handle. */
const isTime = (seconds = 0): boolean => seconds > 0 && seconds < 1e11;

/** Reads the fields of a record by the names that `nameOf` returns. Missing values are left out. */
function readRealtime(
  answer: unknown,
  nameOf: (field: keyof HouseRealtimeInfo) => string | undefined,
): HouseRealtimeInfo {
  const record = toRecord(answer);
  const read = (field: keyof HouseRealtimeInfo) => record[nameOf(field) ?? ''];
  const info: HouseRealtimeInfo = {};
  for (const field of realtimeFields) info[field] = toNumber(read(field)) ?? undefined;
  if (!isTime(info.lastUpdateTime)) info.lastUpdateTime = undefined;
  for (const field of ['wireStatus', 'batteryStatus'] as const)
    info[field] = toText(read(field)) ?? undefined;
  return Object.fromEntries(Object.entries(info).filter(([, value]) => value !== undefined));
}

export const transformHouseRealtimeInfo = (answer: unknown): HouseRealtimeInfo =>
  readRealtime(answer, (field) => field);

/** Names of the fields in pushed frames. Frames contain no others. */
const PUSHED: Partial<Record<keyof HouseRealtimeInfo, string>> = {
  generationPower: 'generation_power',
  usePower: 'use_power',
  chargePower: 'charge_power',
  dischargePower: 'discharge_power',
  buyPower: 'buy_power',
  gridPower: 'grid_power',
  wirePower: 'wire_power',
  batteryPower: 'battery_power',
  batterySoc: 'battery_soc',
  generationValue: 'generation',
  useValue: 'use',
  chargeValue: 'charge',
  dischargeValue: 'discharge',
  buyValue: 'buy',
  gridValue: 'grid',
  wireStatus: 'wire_status',
  batteryStatus: 'battery_status',
  lastUpdateTime: 'last_update_time',
};

/** Reads a pushed frame. Returns null if it belongs to another house. */
export function transformHousePushedInfo(data: unknown, houseId: HouseId | null): HousePushedInfo | null {
  const frame = toRecord(typeof data === 'string' ? parseJson(data) : data);
  if (!isSame(frame['station_id'], houseId)) return null;
  const isFastRefresh = frame['fast_refresh_status'];
  return {
    ...readRealtime(frame, (field) => PUSHED[field]),
    ...(typeof isFastRefresh === 'boolean' && { isFastRefresh }),
  };
}

export const transformHouseFlowItems = (answer: unknown): HouseFlowItem[] =>
  toList(answer).map((each) => {
    const { displayType, displayVal, displayFlg } = toRecord(each);
    return {
      displayType: toText(displayType),
      displayVal: toNumber(displayVal),
      displayFlg: toNumber(displayFlg),
    };
  });

export const transformQuickRefreshResults = (answer: unknown): QuickRefreshResult[] =>
  toList(answer).map((each) => ({ status: toText(toRecord(each)['status']) }));
