import { StorageKeys } from '@/config/StorageKeys';
import { readStored } from '@/core/storage';
import { isSame, toId, toNumber, toRecord, toRecords, toText } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { tellLateResult } from '@/store/lateWrites';
import type { AppDispatch } from '@/store/state';
import type { LinkedSerial } from './linking';
import { carryOut, isRecent, keepLinkOrders, type LinkOrder } from './linkOrders';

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

/**
 * Goes on with the orders of an account that were on their way when the app was closed. Only `LinkFollower` imports
 * this file, so that browsers load it with all that it needs.
 */
export const resumeLinkOrders =
  (userId: DeviceId) =>
  async (dispatch: AppDispatch): Promise<void> => {
    const isOwn = (order: LinkOrder) => isSame(order.userId, userId);
    const stored = await readStored(StorageKeys.LINK_ORDERS, readOrders);
    const orders = stored.filter((order) => isOwn(order) || isRecent(order));
    keepLinkOrders(orders);
    await Promise.all(
      orders.filter(isOwn).map(async (order) => {
        const end = await dispatch(carryOut(order, true));
        // Perhaps people wanted to delete the device. That has not happened.
        tellLateResult(end, undefined, order.change.added.length ? undefined : 'device_link_23');
      }),
    );
  };
