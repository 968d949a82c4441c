import type { DeviceStatusInfo, OrderInfo } from '../model/orders';
import type { DeviceId } from '../model/records';

/** Which setting a device has been asked to change and has not changed yet, and since when (ms). */
export interface Wish {
  of: string | null;
  since: number;
}
export const noWish: Wish = { of: null, since: 0 };

const nameWish = (deviceId: unknown, code: string) => `${deviceId} ${code}`;
interface OrderOfWish {
  deviceId: DeviceId;
  code: string;
}
const isFor = (wish: Wish, { deviceId, code }: OrderOfWish) => wish.of === nameWish(deviceId, code);
export const giveUp = (wish: Wish, order: OrderOfWish): Wish =>
  isFor(wish, order) ? { ...wish, since: 0 } : wish;
/** A new order for the same setting gets the full time again. */
export const tryAgain = (wish: Wish, order: OrderOfWish): Wish => (isFor(wish, order) ? noWish : wish);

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
