import { isSame, parseJson, toRecord, toRecords, toText } from '@/core/values/json';
import { checkDeviceIsMicroStorage } from '@/domain/device/model/deviceTypes';
import type { DeviceId, DeviceLinkRelation, LinkableDevice } from '@/domain/device/model/records';
import {
  executeAndCheckDeviceTimingTask,
  generateDeviceTimingTask,
  SceneOrderRuleType,
} from '@/domain/device/orders/timingTasks';
import { fetchDeviceLinkedInfo } from '@/domain/device/values/api';
import { isLeftToPage, silent } from '@/net/client';
import { failure, type Result, success } from '@/store/effects';
import { parseDeviceLinkedInfo } from './linkedDevices';

/** Which meters and sockets a battery unit is linked to, and which ones it finds. `linkOrders` changes that. */

export const LINKED_DEVICES_MAX = 10;

export interface LinkedSerial {
  deviceId?: DeviceId | null;
  deviceSn?: string | null;
  productId?: string | null;
}
export const isSameSerial = (a: LinkedSerial, b: LinkedSerial): boolean =>
  Boolean(a.deviceSn) && a.deviceSn === b.deviceSn;
export const isIn = (list: LinkedSerial[], device: LinkedSerial): boolean =>
  list.some((each) => isSameSerial(each, device));
export const removeDeviceFromListBySn = <Device extends LinkedSerial>(
  device: LinkedSerial,
  list: Device[],
): Device[] => list.filter((each) => !isSameSerial(each, device));

/** A device has been deleted, or people may no longer see it. Other errors are the service's or the network's. */
const REFUSALS = [403, 404, 412];

/**
 * Reads the links of several devices in one request. Those that the service does not know yet have none. The data of a
 * failure tells whether the service has refused the request.
 */
export async function readRelations<Device extends LinkableDevice>(
  devices: Device[],
): Promise<Result<(Device & DeviceLinkRelation)[]>> {
  const deviceIdList = devices.flatMap(({ deviceId }) => deviceId ?? []);
  if (!deviceIdList.length) return success(devices.map((device) => parseDeviceLinkedInfo(device, null)));
  let isRefused = false;
  const answer = await fetchDeviceLinkedInfo({
    deviceIdList,
    ...silent,
    errorHandler(status) {
      isRefused = REFUSALS.includes(status);
      return isLeftToPage(status);
    },
  });
  const { data } = toRecord(answer.data);
  // Without a list, a meter or socket is free. A unit may still have links, and would lose them with its next order.
  const isRead = Array.isArray(data) || (data == null && !devices.some(checkDeviceIsMicroStorage));
  return answer.isSuccess && isRead
    ? success(devices.map((device) => parseDeviceLinkedInfo(device, answer.data)))
    : failure({ isRefused });
}
export async function readRelation<Device extends LinkableDevice>(
  device: Device,
): Promise<Result<Device & DeviceLinkRelation>> {
  const answer = await readRelations([device]);
  return answer.isSuccess ? success(answer.data[0]!) : answer;
}
/** Whether the service no longer tells anything about one of the devices that were read. */
export const checkIsRefused = (answer: Result<unknown>): boolean =>
  !answer.isSuccess && toRecord(answer.data)['isRefused'] === true;
export const isLinkedTo = (relation: DeviceLinkRelation, unit: { deviceId: DeviceId | null }): boolean =>
  isSame(relation.linkedParentDeviceInfo?.deviceId, unit.deviceId);

/** Returns the devices that a unit finds nearby. */
export async function findNearbyDevices(
  gatewayId: DeviceId,
  signal?: AbortSignal,
): Promise<Result<LinkedSerial[]>> {
  const task = generateDeviceTimingTask({
    name: '查询微储可见设备',
    deviceId: gatewayId,
    sceneType: SceneOrderRuleType.FIND_DEVICE,
  });
  const answer = await executeAndCheckDeviceTimingTask(task, signal);
  if (!answer.isSuccess) return failure();
  const found = toRecords(toRecord(parseJson(answer.data.result))['deviceList']);
  return success(
    found.map(({ sn, product, productId }) => ({
      deviceSn: toText(sn),
      productId: toText(product) || toText(productId),
    })),
  );
}
