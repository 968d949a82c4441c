import { StorageKeys } from '../../config/StorageKeys';
import { readStored } from '../../core/storage';
import { isSame, toId, toNumber, toRecord, toRecords, toText } from '../../core/values/json';
import { DeviceType } from '../device/model/deviceTypes';
import type { DeviceId, DeviceLinkRelation, LinkableDevice } from '../device/model/records';
import { isLinkedTo, type LinkedSerial, readRelations } from './linking';
import { carryOut, insist, isRecent, keepLinkOrders, type LinkOrder, tellLinkRefusal } from './linkOrders';

const readSerials = (stored: unknown): LinkedSerial[] =>
  toRecords(stored).map(({ deviceId, deviceSn, productId }) => ({
    deviceId: toId(deviceId),
    deviceSn: toText(deviceSn),
    productId: toText(productId),
  }));
const readOrders = (stored: unknown): LinkOrder[] =>
  toRecords(stored).flatMap((order) => {
    const [unit, change] = [toRecord(order['unit']), toRecord(order['change'])];
    const [deviceId, gatewayId] = [toId(unit['deviceId']), toId(unit['gatewayId'])];
    const [userId, sentAt] = [toId(order['userId']), toNumber(order['sentAt']) ?? 0];
    if (deviceId === null || gatewayId === null) return [];
    const [added, removed] = [readSerials(change['added']), readSerials(change['removed'])];
    return [{ unit: { deviceId, gatewayId }, change: { added, removed }, userId, sentAt }];
  });

async function resume(order: LinkOrder): Promise<void> {
  const { unit, change } = order;
  const own = { deviceId: unit.deviceId, deviceType: DeviceType.MICRO_STORAGE_IN_ONE.type };
  const added = change.added.map(({ deviceId = null }) => ({ deviceId, deviceType: null }));
  const relations = await insist(order, () => readRelations<LinkableDevice>([own, ...added]));
  if (!relations.isSuccess) return;
  const [present, ...owners] = relations.data;
  if (!present) return;
  // Somebody may have linked a device to another unit since: it stays there.
  const isFree = (owner?: DeviceLinkRelation) => !owner?.linkedParentDeviceInfo || isLinkedTo(owner, unit);
  change.added = change.added.filter((_, index) => isFree(owners[index]));
  if (!(await carryOut(order, present.linkedChildDeviceList))) await tellLinkRefusal();
}

/**
 * Goes on with the orders of an account that were on their way when the app was closed. Only `LinkFollower` imports
 * this file, so that browsers load it with all that it needs.
 */
export async function resumeLinkOrders(userId: DeviceId): Promise<void> {
  const orders = (await readStored(StorageKeys.LINK_ORDERS, readOrders)).filter(isRecent);
  keepLinkOrders(orders);
  await Promise.all(orders.filter((order) => isSame(order.userId, userId)).map(resume));
}
