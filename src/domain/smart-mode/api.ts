import { ApiConfig } from '@/config/ApiConfig';
import type { PeriodType } from '@/config/enums';
import type { HouseId, OfHouse } from '@/domain/house/model/records';
import { get, post, put } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import { type SmartModeKey, SmartModeType } from './model';

/**
 * Calls for the smart mode, in which the service plans each day of the house's batteries. Answers are returned
 * unchanged.
 */

const { MAINTAIN, FINANCE } = ApiConfig.NGINX;
const { PLATFORM_CODE } = ApiConfig.SYSTEM;

type OfDevice = OfHouse & { deviceId: HouseId };
export type Read<Asked = OfHouse> = Asked & ReadHooks;
export type Write<Asked> = Asked & OfHouse & FailureHooks;

const station = (houseId: HouseId) => `${MAINTAIN}${path`/station/${houseId}`}`;
export const smartMode = (houseId: HouseId) => `${station(houseId)}/smart-mode`;

// ---- Switches ----

export const fetchSmartModeEnable = ({ houseId, ...hooks }: Read) =>
  get({ url: `${smartMode(houseId)}/enable`, params: { platformCode: PLATFORM_CODE }, ...hooks });

export interface HouseSwitch {
  isEnable: boolean;
  /** Switches it on although the service advises against it. */
  isIgnoreCheck?: boolean;
  modeType?: SmartModeKey;
}
export const fetchSwitchHouseSmartMode = ({
  houseId,
  isEnable,
  isIgnoreCheck,
  modeType,
  ...hooks
}: Write<HouseSwitch>) =>
  post({
    url: `${smartMode(houseId)}/enable/station`,
    params: { enable: isEnable, ignoreCheck: isIgnoreCheck, platformCode: PLATFORM_CODE, type: modeType },
    ...hooks,
  });

// ---- Devices and their plans ----

const AI = SmartModeType.AI.key;

export const fetchSmartModeDeviceList = ({
  houseId,
  filter = false,
  type = AI,
  ...hooks
}: Read<OfHouse & { filter?: boolean; type?: SmartModeKey }>) =>
  get({ url: `${smartMode(houseId)}/devices`, params: { filter, type }, ...hooks });

export const fetchUpdateSmartModeDeviceList = ({
  houseId,
  deviceIds = [],
  type = AI,
  publishNow = false,
  ...hooks
}: Write<{ deviceIds?: HouseId[]; type?: SmartModeKey; publishNow?: boolean }>) =>
  put({
    url: `${smartMode(houseId)}/add-devices`,
    params: { publishNow },
    body: { deviceIds, type },
    ...hooks,
  });

export const fetchSmartModeDeviceStrategyInfo = ({
  houseId,
  deviceId,
  type = AI,
  isSaved = true,
  ...hooks
}: Read<OfDevice & { type?: SmartModeKey; isSaved?: boolean }>) =>
  get({
    url: smartMode(houseId) + path`/device/${deviceId}/strategy`,
    params: { type, isSaved },
    ...hooks,
  });

export const fetchDeviceSmartMode = ({ houseId, deviceId, ...hooks }: Read<OfDevice>) =>
  get({ url: `${smartMode(houseId)}/device/selected`, params: { deviceId }, ...hooks });

// ---- Input for the plans ----

export const fetchSmartModeReloadInfo = ({ houseId, ...hooks }: Read) =>
  get({ url: `${smartMode(houseId)}/reload`, ...hooks });

export interface LoadInfo {
  loadId?: HouseId;
  loadType?: string | number;
  loadInfo?: unknown;
}
export const fetchUpdateSmartModeReloadInfo = ({
  houseId,
  loadId,
  loadType,
  loadInfo,
  ...hooks
}: Write<LoadInfo>) =>
  post({
    url: `${smartMode(houseId)}/reload`,
    body: { id: loadId, loadType, customDetailJson: loadInfo },
    ...hooks,
  });

export const fetchTariffThreshold = ({ houseId, ...hooks }: Read) =>
  get({ url: `${smartMode(houseId)}/elec-price`, ...hooks });

export interface Thresholds {
  highThreshold: number | string;
  lowThreshold: number | string;
}
export const fetchUpdateTariffThreshold = ({
  houseId,
  highThreshold,
  lowThreshold,
  currency,
  publishNow = false,
  ...hooks
}: Write<Thresholds & { currency?: string | null; publishNow?: boolean }>) =>
  post({
    url: `${smartMode(houseId)}/elec-price`,
    params: { publishNow },
    body: { highElecPrice: highThreshold, lowElecPrice: lowThreshold, priceUnit: currency },
    ...hooks,
  });

export const fetchTariffPreview = ({
  houseId,
  highThreshold,
  lowThreshold,
  ...hooks
}: Read<OfHouse & Thresholds>) =>
  get({
    url: `${smartMode(houseId)}/preview`,
    params: { highElecPrice: highThreshold, lowElecPrice: lowThreshold },
    ...hooks,
  });

// ---- Results ----

export const fetchSmartPowerChart = ({
  houseId,
  year,
  month,
  day,
  ...hooks
}: Read<OfHouse & { year: number; month: number; day: number }>) =>
  get({
    url: MAINTAIN + path`/history/power/${houseId}/predictionAndActual/curve`,
    params: { year, month, day },
    ...hooks,
  });

export interface LogQuestion extends OfHouse {
  deviceId?: HouseId;
  date: string;
  typeList?: SmartModeKey[];
  page: number;
}
export const fetchSmartLogReport = ({
  houseId,
  deviceId,
  date,
  typeList = [],
  page,
  ...hooks
}: Read<LogQuestion>) =>
  post({
    url: `${station(houseId)}/strategy-record`,
    params: { page, size: ApiConfig.DEFAULT_LIST_PAGE_SIZE },
    body: { emsId: deviceId, targetDays: [date], types: typeList },
    ...hooks,
  });

export const fetchSmartLogReportDetail = ({
  houseId,
  recordId,
  ...hooks
}: Read<OfHouse & { recordId: HouseId }>) =>
  post({ url: station(houseId) + path`/strategy-record/${recordId}`, ...hooks });

const EARNINGS_PERIODS: Partial<Record<PeriodType['key'], string>> = {
  WEEK: 'week',
  MONTH: 'month',
  YEAR: 'year',
};
export interface Earnings {
  startDate: string;
  endDate: string;
  earningsType?: number | string;
}
export const fetchEarningsByPeriod = ({
  powerStationId,
  periodType,
  startDate,
  endDate,
  earningsType,
  ...hooks
}: Read<Earnings & { powerStationId: HouseId; periodType: PeriodType }>) =>
  get({
    url: `${FINANCE}/api/template/getEarningsByPeriod`,
    params: {
      startDate,
      endDate,
      powerStationId,
      earningsType,
      periodType: EARNINGS_PERIODS[periodType.key],
    },
    ...hooks,
  });

export const fetchSmartTodayProfit = ({ stationId, ...hooks }: Read<{ stationId: HouseId }>) =>
  get({ url: FINANCE + path`/api/template/getTodayProfit/${stationId}`, ...hooks });
