import { isSame, toList } from '@/core/values/json';
import { silent } from '@/net/client';
import { failure, hooksOf, type ReadHooks, type Result, success } from '@/store/effects';
import { fetchDeviceLinkedInfo, getDeviceDetailInfo } from '../api/details';
import { getPlantDeviceListFast, getPlantDeviceListFastNoType } from '../api/houseDevices';
import {
  getDeviceCode,
  getDeviceControlRight,
  getDeviceControlRightByDeviceId,
  getDeviceControlRightByProductId,
} from '../api/orders';
import { DeviceType, parseDeviceType } from '../model/deviceTypes';
import type { DeviceHomeInfo, DeviceId, DeviceTypeValue, HouseDeviceListResult } from '../model/records';
import {
  getBatchGatewayConfigInfoByOpen,
  getDeviceServerTimestamp,
  getGatewayConfigInfoByOpen,
} from '../setup/api';
import { readConnecting } from '../setup/connecting';
import type { GatewayConfigInfo } from '../setup/model';
import { transformDeviceHomeInfo } from '../transforms/deviceHome';
import { transformDeviceListSortByType, transformNewAddedDeviceList } from '../transforms/deviceList';
import { readDeviceListItem } from '../transforms/records';

interface DeviceRowsRequest extends ReadHooks {
  houseId: DeviceId;
  systemId?: DeviceId | null;
  deviceType?: DeviceTypeValue | null;
  deviceStatus?: string | number | null;
  isNeedVirtualDevice?: boolean;
}

/** Returns the service's rows unchanged, of one type or of all. */
export const getDeviceListFastSimple = ({
  deviceType,
  deviceStatus,
  isNeedVirtualDevice,
  ...asked
}: DeviceRowsRequest) =>
  deviceType == null || deviceType === ''
    ? getPlantDeviceListFastNoType({ isNeedVirtualDevice, ...asked })
    : getPlantDeviceListFast({ deviceType, deviceStatus, ...asked });

interface DeviceListRequest extends Omit<DeviceRowsRequest, 'houseId' | 'signal'> {
  houseId: DeviceId | null | undefined;
  /** Whether to load which devices accept orders. */
  needControlInfo?: boolean;
}

/** Returns the devices of a house, sorted. Succeeds even if their rights or models cannot be loaded. */
export async function requestHouseDeviceList({
  houseId,
  deviceType,
  needControlInfo = false,
  isNeedVirtualDevice,
  systemId,
  deviceStatus,
  ...hooks
}: DeviceListRequest): Promise<Result<HouseDeviceListResult>> {
  if (!houseId) return failure(null);
  const answer = await getDeviceListFastSimple({
    houseId,
    systemId,
    deviceType,
    deviceStatus,
    isNeedVirtualDevice,
    ...hooks,
  });
  if (!answer.isSuccess) return failure(null);

  const devices = transformDeviceListSortByType(answer.data);
  const controllable = devices.flatMap(({ deviceId, productId }) =>
    deviceId && productId ? [deviceId] : [],
  );
  const serials = [...new Set(devices.flatMap(({ deviceSn }) => deviceSn || []))];
  const [rights, models] = await Promise.all([
    needControlInfo && controllable.length
      ? getDeviceControlRightByDeviceId({ deviceIdList: controllable, ...hooks })
      : null,
    serials.length
      ? getBatchGatewayConfigInfoByOpen({ gatewaySnList: serials, simple: false, ...hooks })
      : null,
  ]);
  const noRights = rights ? null : {};
  const supportControlInfo = rights?.isSuccess ? rights.data : noRights;
  const deviceModelInfo = models?.isSuccess ? models.data : {};
  const deviceList = transformDeviceListSortByType(
    answer.data,
    supportControlInfo,
    await readConnecting(),
  ).map((device) => ({ ...device, model: deviceModelInfo[device.deviceSn ?? ''] ?? null }));
  return success({
    deviceList,
    deviceNewList: transformNewAddedDeviceList(deviceList),
    supportControlInfo,
    deviceModelInfo,
  });
}

interface DeviceHomeRequest extends ReadHooks {
  houseId: DeviceId | null | undefined;
  deviceId: DeviceId;
  deviceSn?: string | null;
  deviceType?: DeviceTypeValue | null;
  systemId?: DeviceId | null;
  deviceStatus?: string | number | null;
}

/** Only the house's device list contains the values of meters. */
async function fetchFeatureData({
  houseId,
  deviceId,
  deviceType,
  systemId,
  deviceStatus,
  ...hooks
}: DeviceHomeRequest) {
  if (!houseId || !deviceType || parseDeviceType(deviceType) !== DeviceType.METER) return null;
  const answer = await getPlantDeviceListFast({ houseId, systemId, deviceType, deviceStatus, ...hooks });
  const meters = answer.isSuccess ? toList(answer.data).map(readDeviceListItem) : [];
  return meters.find((meter) => isSame(meter.deviceId, deviceId))?.featureData ?? null;
}

export async function requestHouseDeviceHomeInfo(asked: DeviceHomeRequest): Promise<Result<DeviceHomeInfo>> {
  const { houseId, deviceId, deviceSn = null, deviceType = null } = asked;
  if (!houseId) return failure(null);
  const hooks = hooksOf(asked);
  const [now, detail, featureData] = await Promise.all([
    getDeviceServerTimestamp(hooks),
    getDeviceDetailInfo({ deviceId, houseId, ...hooks }),
    fetchFeatureData(asked),
  ]);
  if (!detail.isSuccess) return failure(null);
  const { data } = detail;
  return success(
    transformDeviceHomeInfo(
      {
        ...data,
        deviceId: data.deviceId || deviceId,
        type: data.type || deviceType,
        deviceSn: data.deviceSn || deviceSn,
      },
      now.isSuccess ? now.data : null,
      featureData,
    ),
  );
}

interface MoreInfoRequest extends ReadHooks {
  deviceId?: DeviceId | null;
  gatewaySn?: string | null;
  /** Product id of the device. */
  productKey?: string | null;
}
export interface DeviceMoreInfo {
  deviceCodeInfo?: { supportControl: boolean };
  deviceConfigInfo?: GatewayConfigInfo;
}

export async function requestDeviceMoreInfo({
  deviceId,
  gatewaySn,
  productKey,
  ...hooks
}: MoreInfoRequest): Promise<Result<DeviceMoreInfo>> {
  const [code, config] = await Promise.all([
    getDeviceCode({ productKey, deviceId, ...hooks }),
    getGatewayConfigInfoByOpen({ gatewaySn, ...hooks }),
  ]);
  if (!code.isSuccess && !config.isSuccess) return failure(null);
  return success({
    ...(code.isSuccess && { deviceCodeInfo: code.data }),
    ...(config.isSuccess && { deviceConfigInfo: config.data }),
  });
}

export const checkDeviceIsCanControl = (
  asked: { productKey?: string | null; deviceId?: DeviceId | null } & ReadHooks,
) => getDeviceCode({ ...asked, ...silent });

interface ControlQuestion extends ReadHooks {
  deviceIdList?: DeviceId[];
  productIdList?: string[];
  devicePrductIdList?: DeviceId[];
}
/** Only the first of these lists that is not empty counts. */
export async function checkMultipleDeviceIsCanControl({
  deviceIdList = [],
  productIdList = [],
  devicePrductIdList = [],
  signal,
}: ControlQuestion): Promise<Result<Record<string, boolean> | null>> {
  const hooks = { signal, ...silent };
  if (deviceIdList.length) return getDeviceControlRightByDeviceId({ deviceIdList, ...hooks });
  if (productIdList.length) return getDeviceControlRightByProductId({ productIdList, ...hooks });
  return devicePrductIdList.length ? getDeviceControlRight({ devicePrductIdList, ...hooks }) : failure(null);
}

/** `transformLinkedDevice` reads the answer. */
export async function requestDeviceLinkedInfo({
  deviceIdList,
  deviceType,
  signal,
}: { deviceIdList: DeviceId[]; deviceType?: number } & ReadHooks): Promise<Result<unknown>> {
  return deviceIdList.length
    ? fetchDeviceLinkedInfo({ deviceIdList, deviceType, signal, ...silent })
    : failure({});
}
