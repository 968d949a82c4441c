import type { DeviceStatusInfo, OrderInfo } from '../model/orders';
import type { SentOrder, ToldOrder } from './sentOrders';

/** The pending setting of a device, and the time of its order in ms. */
export interface Wish {
  of: string | null;
  since: number;
}
export const noWish: Wish = { of: null, since: 0 };

const nameWish = (deviceId: unknown, code: string) => `${deviceId} ${code}`;
const isFor = (wish: Wish, { deviceId, code }: SentOrder) => wish.of === nameWish(deviceId, code);
/** A new order for the same setting gets the full time again. */
export const tryAgain = (wish: Wish, order: SentOrder): Wish => (isFor(wish, order) ? noWish : wish);
/** A device without a network keeps reporting a failed order as pending. */
export const hearOf = (wish: Wish, { order, news }: ToldOrder): Wish =>
  news !== 'success' && isFor(wish, order) ? { ...wish, since: 0 } : wish;

const PATIENCE_MS = 2 * 60_000;

/**
 * Reads the settings of a device. A new setting shows as soon as it is ordered. If the device stays silent its
 * real setting returns, although the device may report the order as pending for ever.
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
