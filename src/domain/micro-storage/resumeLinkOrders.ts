import { StorageKeys } from '../../config/StorageKeys';
import { readStored } from '../../core/storage';
import { isSame, toId, toNumber, toRecord, toRecords, toText } from '../../core/values/json';
import type { DeviceId } from '../device/model/records';
import type { LinkedSerial } from './linking';
import { carryOut, insist, keepLinkOrders, type LinkOrder, readLinked, tellLinkRefusal } from './linkOrders';

const DAY_MS = 24 * 60 * 60_000;

const readSerials = (stored: unknown): LinkedSerial[] =>
  toRecords(stored).map(({ deviceSn, productId }) => ({
    deviceSn: toText(deviceSn),
    productId: toText(productId),
  }));
const readOrders = (stored: unknown): LinkOrder[] =>
  toRecords(stored).flatMap((order) => {
    const [unit, change] = [toRecord(order['unit']), toRecord(order['change'])];
    const [deviceId, gatewayId] = [toId(unit['deviceId']), toId(unit['gatewayId'])];
    const [userId, sentAt] = [toId(order['userId']), toNumber(order['sentAt']) ?? 0];
    if (deviceId === null || gatewayId === null || Date.now() - sentAt > DAY_MS) return [];
    const [added, removed] = [readSerials(change['added']), readSerials(change['removed'])];
    return [{ unit: { deviceId, gatewayId }, change: { added, removed }, userId, sentAt }];
  });

/**
 * Goes on with the orders of an account that were on their way when the app was closed. Only `LinkFollower` imports
 * this file, so that browsers load it with all that it needs.
 */
export async function resumeLinkOrders(userId: DeviceId): Promise<void> {
  const orders = await readStored(StorageKeys.LINK_ORDERS, readOrders);
  keepLinkOrders(orders);
  const resume = async (order: LinkOrder) => {
    const relation = await insist(() => readLinked(order.unit));
    if (relation && !(await carryOut(order, relation.linkedChildDeviceList))) await tellLinkRefusal();
  };
  await Promise.all(orders.filter((order) => isSame(order.userId, userId)).map(resume));
}
