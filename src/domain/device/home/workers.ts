import { isSame, toList } from '@/core/values/json';
import type { ReadHooks, Result } from '@/store/effects';
import { failure, hooksOf, success } from '@/store/effects';
import { getPlantDeviceListFast } from '../list/api';
import { DeviceType, parseDeviceType } from '../model/deviceTypes';
import { readDeviceListItem } from '../model/readRecords';
import type { DeviceHomeInfo, DeviceId, DeviceTypeValue } from '../model/records';
import { getDeviceCode } from '../orders/api';
import { getGatewayConfigInfoByOpen } from '../products/api';
import type { GatewayConfigInfo } from '../products/model';
import { getDeviceDetailInfo, getDeviceServerTimestamp } from '../values/api';
import { transformDeviceHomeInfo } from '../values/deviceHome';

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
