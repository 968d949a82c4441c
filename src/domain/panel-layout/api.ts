import { ApiConfig } from '@/config/ApiConfig';
import type { PeriodType } from '@/config/enums';
import { fromList, fromRecord, toRecord } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import {
  readDeviceChoices,
  readDevicesWithModules,
  readDeviceValues,
  readElectricLayout,
  readGeneratedLayout,
  readGenerationValues,
  readPhysicalLayout,
  readPowerPoints,
  readPowerSequences,
} from './readPlan';
import type { ElectricalLayoutSaveBody, PhysicalLayoutSaveBody } from './saveBodies';

const { MAINTAIN } = ApiConfig.NGINX;

type OfPlant = { plantId: DeviceId };

// ---- The plan and its wiring ----

export const getSystemLayoutPhysicalDevice = ({ plantId, ...hooks }: OfPlant & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/physical/info/${plantId}`,
    dataTransformer: fromRecord(readPhysicalLayout),
    ...hooks,
  });

export const saveSystemLayoutPhysicalDevice = ({
  plantId,
  body,
  ...hooks
}: OfPlant & { body: PhysicalLayoutSaveBody } & FailureHooks) =>
  post({ url: MAINTAIN + path`/station/layout/physical/info/${plantId}`, body, ...hooks });

export const getSystemLayoutElectricDevice = ({ plantId, ...hooks }: OfPlant & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/electric/info/${plantId}`,
    dataTransformer: fromList(readElectricLayout),
    ...hooks,
  });

export const saveSystemLayoutElectricDevice = ({
  plantId,
  body,
  ...hooks
}: OfPlant & { body: ElectricalLayoutSaveBody } & FailureHooks) =>
  post({ url: MAINTAIN + path`/station/layout/electric/info/${plantId}`, body, ...hooks });

/** A recognised drawing, with its row and column among the drawings, counted from 1. */
export interface DrawingPhotoParam {
  rowNum: number;
  columnNum: number;
  recognitionPhotoId: string | number;
}
export const generateSystemLayoutByDrawings = ({
  houseId,
  photoList,
  ...hooks
}: { houseId: DeviceId; photoList: DrawingPhotoParam[] } & FailureHooks) =>
  post({
    url: MAINTAIN + path`/station/layout/photo/generation/${houseId}`,
    body: { photoUrlParamList: photoList, stationId: houseId },
    dataTransformer: fromRecord(readGeneratedLayout),
    ...hooks,
  });

// ---- Devices that can be placed ----

type InSystem = { systemId: DeviceId };

export const getDeviceListOfSystemLayout = ({
  systemId,
  deviceSn,
  deviceType,
  ...hooks
}: InSystem & { deviceSn?: string; deviceType: number } & ReadHooks) =>
  post({
    url: MAINTAIN + path`/station/layout/device/list/${systemId}`,
    body: { deviceSn, deviceTypeList: [deviceType] },
    dataTransformer: fromList(readDeviceChoices),
    ...hooks,
  });

export const getModuleListOfSystemLayout = ({
  systemId,
  deviceSn,
  ...hooks
}: InSystem & { deviceSn?: string } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/PVModule/list/${systemId}`,
    params: { deviceSn },
    dataTransformer: fromList(readDevicesWithModules),
    ...hooks,
  });

export const getDeviceRelationOfSystemLayout = ({ systemId, ...hooks }: InSystem & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/device/relation/${systemId}`,
    dataTransformer: fromList(readDevicesWithModules),
    ...hooks,
  });

// ---- Values ----

export const getDeviceDetailInfoOfSystemLayout = ({
  deviceId,
  stationId,
  ...hooks
}: { deviceId: DeviceId; stationId: DeviceId } & ReadHooks) =>
  post({
    url: `${MAINTAIN}/station/layout/device/current-data`,
    body: { deviceId, stationId },
    dataTransformer: fromRecord(readDeviceValues),
    ...hooks,
  });

/** Length of one bar in the chart of a period. */
const BARS: { [Key in PeriodType['key']]?: string } = { MONTH: 'day', YEAR: 'month', TOTAL: 'year' };

export interface GenerationQuestion extends OfPlant {
  periodType: PeriodType;
  year: string;
  month?: string | null;
  day?: string | null;
}
export const getDeviceGenerationOfSystemLayout = ({
  plantId,
  periodType,
  year,
  month,
  day,
  ...hooks
}: GenerationQuestion & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/device/${BARS[periodType.key] ?? ''}/${plantId}`,
    params: { year, month: month ?? '01', day: day ?? '01' },
    dataTransformer: fromList(readGenerationValues),
    ...hooks,
  });

/** Parts of a date as text, such as "2026", "06" and "09". */
interface DateTexts {
  year?: string;
  month?: string;
  day?: string;
}

export const getPlantChartDataForPower = ({
  plantId,
  type,
  year,
  month,
  day,
  ...hooks
}: OfPlant & { type: string } & DateTexts & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/history/${type}/${plantId}`,
    params: { year, month, day },
    dataTransformer: fromList(readPowerPoints),
    ...hooks,
  });

export const getPlantSystemLayoutDailyData = ({
  plantId,
  year,
  month,
  day,
  ...hooks
}: OfPlant & DateTexts & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/layout/device/daily/${plantId}`,
    params: { year, month, day },
    dataTransformer: fromList(readPowerSequences),
    ...hooks,
  });

export const getPlantChartDataForGenValue = ({
  plantId,
  type,
  year,
  month,
  day,
  startYear,
  endYear,
  ...hooks
}: OfPlant & { type: string; startYear?: number; endYear?: number } & DateTexts & ReadHooks) =>
  get({
    url: MAINTAIN + path`/history/power/${plantId}/stats/${type}`,
    params: { year, month, day, startYear, endYear },
    dataTransformer: fromRecord(toRecord),
    ...hooks,
  });
