import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList, toList } from '@/core/values/json';
import { get, notSent, post } from '@/net/client';
import { path } from '@/net/path';
import type { ReadHooks } from '@/store/effects';
import { readAutoDiscoveryList, readDeviceModels, readGatewayConfig } from './transforms';

const { DEVICE_CONFIG, PRODUCT } = ApiConfig.NGINX;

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
