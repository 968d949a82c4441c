import { failure, type ReadHooks, type Result, success } from '@/store/effects';
import type { DeviceId, DeviceTypeValue, HouseDeviceListResult } from '../model/records';
import { getDeviceControlRightByDeviceId } from '../orders/api';
import { getBatchGatewayConfigInfoByOpen } from '../products/api';
import { getPlantDeviceListFast, getPlantDeviceListFastNoType } from './api';
import { readConnecting } from './connecting';
import { transformDeviceListSortByType, transformNewAddedDeviceList } from './transforms';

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
