// Lists devices by kind, page by page. Answers are passed on unchanged.

import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { get, post } from '@/net/client';
import { type Paging, toPageQuery } from '@/net/paging';
import { path } from '@/net/path';
import { type FailureHooks, hooksOf, type ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';

const { MAINTAIN } = ApiConfig.NGINX;
const POWER_TYPES = ['PV'];

type InHouse = { houseId: DeviceId };
type Search = Paging & ReadHooks;

const bySerial = (asked: Paging) => toPageQuery({ property: 'device_sn', ...asked });

const listInHouse =
  (kind: 'inverter' | 'meter') =>
  ({
    houseId,
    systemId,
    deviceStatus = -1,
    keyword = '',
    ...asked
  }: InHouse & {
    systemId?: DeviceId;
    /** Key of a `DeviceStatus`; all by default. */
    deviceStatus?: number;
    keyword?: string;
  } & Search) =>
    get({
      url: MAINTAIN + path`/operating/station/${houseId}/${kind}`,
      params: {
        ...bySerial(asked),
        deviceStatus: deviceStatus < 0 ? '' : String(deviceStatus),
        systemId,
        sn: keyword,
      },
      ...hooksOf(asked),
    });
export const getPlantInverterList = listInHouse('inverter');
export const getPlantMeterList = listInHouse('meter');

export const getPlantLoggerList = ({
  houseId,
  systemId,
  deviceState,
  ...asked
}: InHouse & { systemId?: DeviceId; deviceState?: number } & Search) =>
  get({
    url: MAINTAIN + path`/operating/station/${houseId}/collector`,
    params: { ...bySerial({ direction: 'ASC', ...asked }), deviceState, systemId },
    ...hooksOf(asked),
  });

/** Lists devices of one type in all houses of the user. */
export const getMonitorDeviceList = ({
  deviceType,
  keyword = '',
  powerTypeList = POWER_TYPES,
  ...asked
}: { deviceType: string | number; keyword?: string; powerTypeList?: string[] } & Search) =>
  get({
    url: MAINTAIN + path`/operating/system/device/${deviceType}/list`,
    params: { ...bySerial(asked), sn: keyword, powerTypeList },
    ...hooksOf(asked),
  });

export const getAllPlantDeviceList = ({
  houseId,
  houseName,
  connectState,
  deviceSn,
  deviceType,
  parentDeviceSn = '',
  powerTypeList = POWER_TYPES,
  ...asked
}: {
  houseId?: DeviceId;
  houseName?: string;
  connectState?: number;
  deviceSn?: string;
  deviceType?: string | number;
  parentDeviceSn?: string;
  powerTypeList?: string[];
  size: number;
} & Search) =>
  post({
    url: `${MAINTAIN}/power/system/deviceList`,
    params: bySerial(asked),
    body: {
      stationId: houseId,
      stationName: houseName,
      connectState,
      deviceSn,
      deviceType,
      language: getLanguageCode4API(),
      parentDeviceSn,
      powerTypeList,
    },
    ...hooksOf(asked),
  });

export const getPlantDeviceDetail = ({
  houseId,
  deviceId,
  ...hooks
}: InHouse & { deviceId: DeviceId } & ReadHooks) =>
  get({ url: MAINTAIN + path`/operating/station/${houseId}/device`, params: { deviceId }, ...hooks });

// ---- Gateways and their devices ----

export const getPlantGatewayList = ({ houseId, ...hooks }: InHouse & ReadHooks) =>
  get({ url: MAINTAIN + path`/power/system/${houseId}/gateway`, ...hooks });

export const getPlantDeviceStructure = ({ houseId, ...hooks }: InHouse & ReadHooks) =>
  get({ url: MAINTAIN + path`/operating/system/${houseId}/tree`, ...hooks });

export const getDeviceListInGateway = ({
  gatewaySn,
  deviceSn,
  page = 1,
  size = 2000,
  ...hooks
}: { gatewaySn: string; deviceSn?: string; page?: number; size?: number } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/power/system/gateway/${gatewaySn}/device`,
    params: { deviceSn, page, size },
    ...hooks,
  });

export const addChildDevice2Plant = ({
  houseId,
  subDeviceIds = [],
  ...hooks
}: InHouse & { subDeviceIds?: DeviceId[] } & FailureHooks) =>
  post({ url: MAINTAIN + path`/power/system/${houseId}/device`, body: subDeviceIds, ...hooks });
