import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList, isYes, toList, toNumber, toRecord } from '@/core/values/json';
import { get, notSent, post } from '@/net/client';
import { path } from '@/net/path';
import type { ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { readAutoDiscoveryList, readDeviceModels, readGatewayConfig, readLastFrames } from './transforms';

/** Calls for setting up devices by serial number. */

const { DEVICE_CONFIG, FINANCE, PRODUCT } = ApiConfig.NGINX;

/** Returns the service's time in seconds since 1970. */
export const getDeviceServerTimestamp = (hooks: ReadHooks = {}) =>
  get({ url: `${DEVICE_CONFIG}/mix/current-timestamp`, dataTransformer: toNumber, ...hooks });

/** Returns when devices last reported. */
export const getDeviceLastFrame = ({ deviceSnList, ...hooks }: { deviceSnList: string[] } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/last-frame`,
    body: deviceSnList,
    dataTransformer: fromList(readLastFrames),
    ...hooks,
  });

export const getGatewayConfigInfoByOpen = async ({
  gatewaySn,
  isGetSimple = 0,
  ...hooks
}: { gatewaySn?: string | null; isGetSimple?: 0 | 1 } & ReadHooks) =>
  gatewaySn
    ? get({
        url: DEVICE_CONFIG + path`/mix/config/open/device/${gatewaySn}`,
        params: { isGetSimple },
        dataTransformer: readGatewayConfig,
        ...hooks,
      })
    : notSent;

/** Returns the product models by serial number. */
export const getBatchGatewayConfigInfoByOpen = ({
  gatewaySnList,
  simple = true,
  bleMeshVersion = 0,
  ...hooks
}: { gatewaySnList: string[]; simple?: boolean; bleMeshVersion?: number } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/config/open/batch-device`,
    body: { simple, bleMeshVersion, deviceSns: gatewaySnList },
    dataTransformer: readDeviceModels,
    ...hooks,
  });

export const fetchDeviceInfoBySnList4HL = ({
  deviceSnList,
  ...hooks
}: { deviceSnList: string[] } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/config/hl/list`,
    body: { deviceSnList, language: getLanguageCode4API() },
    dataTransformer: fromList(readAutoDiscoveryList),
    ...hooks,
  });

export const checkGatewayIsAvailableByArea = ({
  gatewaySn,
  latitude,
  longitude,
  ...hooks
}: { gatewaySn: string; latitude: number; longitude: number } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/config/available-zone-check`,
    body: { latitude, longitude, sn: gatewaySn },
    dataTransformer: isYes,
    ...hooks,
  });

export const fetchCheckDevicePassword = ({
  deviceSn,
  devicePassword,
  productId,
  ...hooks
}: { deviceSn: string; devicePassword: string; productId?: string | null } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/certification/verify`,
    body: { sn: deviceSn, secret: devicePassword, productId },
    dataTransformer: isYes,
    ...hooks,
  });

/** Checks whether type, brand and model match the serial number. */
export const checkDeviceStaticInfo = ({
  deviceSn,
  deviceType,
  deviceBrand,
  deviceModel,
  ...hooks
}: {
  deviceSn: string;
  deviceType?: string | number | null;
  deviceBrand?: string | number | null;
  deviceModel?: string | null;
} & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/config/check-device-static-info`,
    body: { deviceSn, deviceType, brand: deviceBrand, model: deviceModel },
    ...hooks,
  });

export const fetchProuctBrandList = ({
  type = 1,
  name = '',
  ...hooks
}: { type?: number; name?: string } & ReadHooks) =>
  post({
    url: `${PRODUCT}/product/brand`,
    params: { lan: getLanguageCode4API() },
    body: { type, name },
    dataTransformer: fromList(toList),
    ...hooks,
  });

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
