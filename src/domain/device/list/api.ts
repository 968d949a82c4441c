import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { fromList, toList } from '@/core/values/json';
import { get, getRequest, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';

/** Calls that list and rename the devices of a house. */

const { MAINTAIN } = ApiConfig.NGINX;

export type InHouse = { houseId: DeviceId };
type OfDevice = InHouse & { deviceId: DeviceId };

// ---- Lists, whose answers are read by `transformDeviceListSortByType` ----

export const getPlantDeviceListFastNoType = ({
  houseId,
  systemId,
  isNeedVirtualDevice = AppConfig.IS_SUPPORT_DEVICE_BRAND,
  ...hooks
}: InHouse & { systemId?: DeviceId | null; isNeedVirtualDevice?: boolean } & ReadHooks) =>
  getRequest({
    url: MAINTAIN + path`/fast/device/NoDeviceType/${houseId}/device-list`,
    params: { systemId, isNeedVirtualDevice },
    dataTransformer: fromList(toList),
    ...hooks,
  });

export const getPlantDeviceListFast = ({
  houseId,
  systemId,
  deviceType,
  deviceStatus,
  ...hooks
}: InHouse & {
  systemId?: DeviceId | null;
  deviceType: string | number;
  deviceStatus?: string | number | null;
} & ReadHooks) =>
  getRequest({
    url: MAINTAIN + path`/fast/device/${houseId}/device-list`,
    params: { deviceType, deviceStatus, systemId },
    dataTransformer: fromList(toList),
    ...hooks,
  });

export const getModuleListInMicroInverter = ({
  houseId,
  systemId,
  deviceId,
  ...hooks
}: OfDevice & { systemId?: DeviceId | null } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/operating/station/${houseId}/microInverter/pvmodule/list`,
    params: { systemId, microInverterId: deviceId },
    dataTransformer: fromList(toList),
    ...hooks,
  });

export const modifyPlantDeviceName = ({
  houseId,
  systemId,
  deviceId,
  name,
  ...hooks
}: OfDevice & { systemId?: DeviceId | null; name: string } & FailureHooks) =>
  post({
    url: MAINTAIN + path`/power/system/${houseId}/device/${deviceId}`,
    body: { name, systemId },
    ...hooks,
  });
