import { pause } from '../../core/session';
import { isSame, parseJson, toRecord, toRecords, toText } from '../../core/values/json';
import { silent } from '../../net/client';
import { failure, type Result, success } from '../../store/effects';
import { fetchDeviceLinkedInfo, fetchFixDeviceLinkedInfo } from '../device/api/details';
import type { DeviceTimingTask } from '../device/api/orders';
import { findGateway } from '../device/model/gateways';
import type {
  DeviceId,
  DeviceLinkRelation,
  LinkableDevice,
  LinkedDeviceRecord,
} from '../device/model/records';
import {
  executeAndCheckDeviceTimingTask,
  generateDeviceTimingTask,
  SceneOrderRuleType,
} from '../device/orders/timingTasks';
import { parseDeviceLinkedInfo } from './linkedDevices';

/**
 * Links meters and sockets to a battery unit. The unit always receives the whole list, and unlinks every device
 * that is missing from it.
 */

export const LINKED_DEVICES_MAX = 10;

export interface LinkListEntry {
  sn?: string;
  product?: string;
}
export interface LinkedSerial {
  deviceSn?: string | null;
  productId?: string | null;
}
export const toLinkList = (devices: LinkedSerial[]): LinkListEntry[] =>
  devices.map(({ deviceSn, productId }) => ({ sn: deviceSn ?? undefined, product: productId ?? undefined }));

export const isSameSerial = (a: LinkedSerial, b: LinkedSerial): boolean =>
  Boolean(a.deviceSn) && a.deviceSn === b.deviceSn;
export const removeDeviceFromListBySn = <Device extends LinkedSerial>(
  device: LinkedSerial,
  list: Device[],
): Device[] => list.filter((each) => !isSameSerial(each, device));

/** Names of the tasks in the service. */
const NAMES = {
  find: '查询微储可见设备',
  link: '微储设备关联设备',
  unlink: '微储设备解除关联设备',
} as const;

const createFindTask = (gatewayId: DeviceId): DeviceTimingTask =>
  generateDeviceTimingTask({
    name: NAMES.find,
    deviceId: gatewayId,
    sceneType: SceneOrderRuleType.FIND_DEVICE,
  });
export const createLinkTask = (
  gatewayId: DeviceId,
  deviceList: LinkListEntry[],
  kind: 'link' | 'unlink' = 'link',
): DeviceTimingTask =>
  generateDeviceTimingTask({
    name: NAMES[kind],
    deviceId: gatewayId,
    sceneType: SceneOrderRuleType.LINK_DEVICE,
    params: { deviceList },
  });

export async function readRelation<Device extends LinkableDevice>(
  device: Device,
): Promise<Result<Device & DeviceLinkRelation>> {
  if (!device.deviceId) return failure();
  const answer = await fetchDeviceLinkedInfo({ deviceIdList: [device.deviceId], ...silent });
  // An answer without a list is a failure. Treated as an empty list, it would unlink every device.
  const isRead = answer.isSuccess && Array.isArray(toRecord(answer.data)['data']);
  return isRead ? success(parseDeviceLinkedInfo(device, answer.data)) : failure();
}

/** Returns the devices that a unit finds nearby. */
export async function findNearbyDevices(
  gatewayId: DeviceId,
  signal?: AbortSignal,
): Promise<Result<LinkedSerial[]>> {
  const answer = await executeAndCheckDeviceTimingTask(createFindTask(gatewayId), signal);
  if (!answer.isSuccess) return failure();
  const found = toRecords(toRecord(parseJson(answer.data.result))['deviceList']);
  return success(
    found.map(({ sn, product, productId }) => ({
      deviceSn: toText(sn),
      productId: toText(product) || toText(productId),
    })),
  );
}

const SAVE_TRIES = 3;
const SAVE_AGAIN_MS = 2000;

/** Updates the service's own list, which the rest of the app reads. */
async function fixDeviceLinkedInfo(unitId: DeviceId, deviceList: LinkListEntry[]): Promise<boolean> {
  for (let left = SAVE_TRIES; left > 0; left--) {
    const answer = await fetchFixDeviceLinkedInfo({ deviceId: unitId, deviceList, ...silent });
    if (answer.isSuccess) return true;
    if (left > 1) await pause(SAVE_AGAIN_MS);
  }
  return false;
}

/**
 * Sends a unit the list of its devices. Resolves to true once both the unit and the service have it. Continues
 * if people leave the screen: if only one of them had the list, the next change would lose a device.
 */
export async function setLinkedDevices(
  unitId: DeviceId,
  task: DeviceTimingTask,
  deviceList: LinkListEntry[],
): Promise<boolean> {
  const answer = await executeAndCheckDeviceTimingTask(task);
  return answer.isSuccess && fixDeviceLinkedInfo(unitId, deviceList);
}

/** Unlinks a device from its unit. All others stay linked. */
export async function unlinkDevice(device: LinkedSerial, unit: LinkedDeviceRecord): Promise<boolean> {
  const gatewayId = findGateway(unit).gatewayId;
  const relation = await readRelation(unit);
  if (!unit.deviceId || !gatewayId || !relation.isSuccess) return false;
  const staying = toLinkList(removeDeviceFromListBySn(device, relation.data.linkedChildDeviceList));
  return setLinkedDevices(unit.deviceId, createLinkTask(gatewayId, staying, 'unlink'), staying);
}

export const isLinkedTo = (relation: DeviceLinkRelation, unit: { deviceId: DeviceId | null }): boolean =>
  isSame(relation.linkedParentDeviceInfo?.deviceId, unit.deviceId);
