import type { DeviceStatusInfo, OrderInfo } from '../model/orders';
import type { SentOrder, ToldOrder } from './sentOrders';

/** Which setting a device has been asked to change and has not changed yet, and since when (ms). */
export interface Wish {
  of: string | null;
  since: number;
}
export const noWish: Wish = { of: null, since: 0 };

const nameWish = (deviceId: unknown, code: string) => `${deviceId} ${code}`;
const isFor = (wish: Wish, { deviceId, code }: SentOrder) => wish.of === nameWish(deviceId, code);
/** A new order for the same setting gets the full time again. */
export const tryAgain = (wish: Wish, order: SentOrder): Wish => (isFor(wish, order) ? noWish : wish);
/** A device without a network goes on naming an order that has failed. */
export const hearOf = (wish: Wish, { order, news }: ToldOrder): Wish =>
  news !== 'success' && isFor(wish, order) ? { ...wish, since: 0 } : wish;

const PATIENCE_MS = 2 * 60_000;

/**
 * The settings of a device. A new setting shows as soon as it is ordered. If the device stays silent, its real setting
 * comes back, although its reports may go on naming the order for ever.
 */
export function readReport<Settings extends OrderInfo>(
  info: DeviceStatusInfo,
  last: Wish,
  read: (info: DeviceStatusInfo) => Settings,
): { settings: Settings; wish: Wish } {
  const settings = read(info);
  if (!settings.desireFuncCode) return { settings, wish: noWish };
  const of = nameWish(info.deviceId, settings.desireFuncCode);
  const wish = of === last.of ? last : { of, since: Date.now() };
  const isGivenUp = Date.now() - wish.since > PATIENCE_MS;
  return { wish, settings: isGivenUp ? read({ ...info, desireStatus: null }) : settings };
}
