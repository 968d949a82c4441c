import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { limitToNow } from '@/core/clock';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList, fromPage, isYes, toList, toNumber, toRecord } from '@/core/values/json';
import { readQuickRefreshState } from '@/domain/house/quick-refresh/readQuickRefreshState';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import { DeviceType } from '../model/deviceTypes';
import { readDeviceDetail } from '../model/readRecords';
import type { DeviceDetailInfo, DeviceId } from '../model/records';
import { transformDeviceCommInfo } from './deviceHome';

/** Calls for the values of devices and for linked devices. */

const { DEVICE, DEVICE_CONFIG, FINANCE, MAINTAIN } = ApiConfig.NGINX;

interface DeviceQuestion extends ReadHooks {
  deviceId: DeviceId;
  houseId: DeviceId;
  timeout?: number;
}

const detailBody = (houseId: DeviceId) => ({
  siteId: houseId,
  language: getLanguageCode4API(),
  needRealTimeDataFlag: true,
});
const fetchDetail =
  (version: string) =>
  ({ deviceId, houseId, ...rest }: DeviceQuestion) =>
    post({
      url: `${DEVICE}/device${version}/detail`,
      body: { deviceId, ...detailBody(houseId) },
      dataTransformer: readDeviceDetail,
      ...rest,
    });
export const getDeviceDetailInfo = fetchDetail(AppConfig.IS_USE_DEVICE_DETAIL_V3 ? '/v3' : '');
/** Also contains the settings of battery units, meters and sockets. */
export const getDeviceDetailInfoV2 = fetchDetail('/v2');

const readListedDetail = (value: unknown): DeviceDetailInfo => {
  const detail = readDeviceDetail(value);
  return { ...detail, collectionTime: limitToNow(detail.collectionTime) };
};
export const getBatchDeviceDetailList = ({
  deviceIds,
  houseId,
  ...hooks
}: { deviceIds: DeviceId[]; houseId: DeviceId } & ReadHooks) =>
  post({
    url: `${DEVICE}/device/v2/detail-list`,
    body: { deviceIds, ...detailBody(houseId) },
    dataTransformer: fromPage((answer) => toList(toRecord(answer)['data']).map(readListedDetail)),
    ...hooks,
  });

export const getDeviceCommInfo = ({ deviceId, ...hooks }: { deviceId: DeviceId } & ReadHooks) =>
  get({
    url: DEVICE + path`/device/get-communication/${deviceId}`,
    dataTransformer: fromList(transformDeviceCommInfo),
    ...hooks,
  });

/** Returns the device's raw data as the service stores them. */
export const getDeviceOriginalInfo = ({ deviceId, ...hooks }: { deviceId: DeviceId } & ReadHooks) =>
  get({ url: `${DEVICE}/device/originalData`, params: { deviceId }, ...hooks });

export const fetchDeviceQuickRefreshStatusData = ({
  deviceId,
  ...hooks
}: { deviceId: DeviceId } & ReadHooks) =>
  post({
    url: `${DEVICE}/device/quick-refresh/status`,
    body: { deviceId },
    dataTransformer: readQuickRefreshState,
    ...hooks,
  });

// ---- Devices that are linked to a battery unit ----

/** `transformLinkedDevice` reads the answer. */
export const fetchDeviceLinkedInfo = ({
  deviceIdList = [],
  deviceType = DeviceType.MICRO_STORAGE_IN_ONE.type,
  ...hooks
}: { deviceIdList?: DeviceId[]; deviceType?: number } & ReadHooks) =>
  post({ url: DEVICE + path`/device/${deviceType}/device-comm-info`, body: { ids: deviceIdList }, ...hooks });

export const fetchFixDeviceLinkedInfo = ({
  deviceId,
  deviceList,
  deviceType = DeviceType.MICRO_STORAGE_IN_ONE.type,
  ...hooks
}: { deviceId: DeviceId; deviceList: object[]; deviceType?: number } & FailureHooks) =>
  post({
    url: DEVICE + path`/device/${deviceType}/device-comm-info/fix`,
    body: { deviceId, deviceList },
    ...hooks,
  });

/** Whether the accessories of the device are enabled. */
export const fetchPartsConfig = ({
  houseId,
  deviceId,
  productId,
  ...hooks
}: { houseId: DeviceId; deviceId: DeviceId; productId?: string | null } & ReadHooks) =>
  post({
    url: MAINTAIN + path`/operating/station/${houseId}/device-config`,
    body: { deviceId, productId },
    dataTransformer: (answer: unknown) => ({ isOn: isYes(toRecord(answer)['accessoryStatus']) }),
    ...hooks,
  });

/** Returns the service's time in seconds since 1970. */
export const getDeviceServerTimestamp = (hooks: ReadHooks = {}) =>
  get({ url: `${DEVICE_CONFIG}/mix/current-timestamp`, dataTransformer: toNumber, ...hooks });

/** Returns the remaining data volume of a gateway's SIM card. */
export const fetchDeviceFlowConfig = ({
  deviceSn,
  deviceId,
  timeZone,
  ...hooks
}: { deviceSn: string; deviceId?: DeviceId | null; timeZone?: string | null } & ReadHooks) =>
  post({
    url: `${FINANCE}/api/deviceFlowLog/queryFlowConfBySn`,
    body: { sn: deviceSn, deviceId, familyTimeZone: timeZone },
    dataTransformer: (answer: unknown) => ({ residualFlow: toNumber(toRecord(answer)['residualFlow']) }),
    ...hooks,
  });
