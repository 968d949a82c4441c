import { getElapsed } from '@/core/clock';
import type { DeviceStatusInfo } from '../values/model';
import type { OrderInfo } from './model';
import { type SentOrder, type ToldOrder, USUAL_PATIENCE_MS } from './sentOrders';

/** The pending setting of a device, and the time of its order in ms. */
export interface PendingSetting {
  of: string | null;
  since: number;
}
export const noPendingSetting: PendingSetting = { of: null, since: 0 };

const nameSetting = (deviceId: unknown, code: string) => `${deviceId} ${code}`;
const isFor = (pending: PendingSetting, { deviceId, code }: SentOrder) =>
  pending.of === nameSetting(deviceId, code);
/** A new order for the same setting gets the full time again. */
export const restartWaiting = (pending: PendingSetting, order: SentOrder): PendingSetting =>
  isFor(pending, order) ? noPendingSetting : pending;
/** A device without a network keeps reporting a failed order as pending. */
export const endWaiting = (pending: PendingSetting, { order, result }: ToldOrder): PendingSetting =>
  result !== 'success' && isFor(pending, order) ? { ...pending, since: 0 } : pending;

/**
 * Reads the settings of a device. A new setting shows as soon as it is ordered. If the device stays silent its
 * real setting returns, although the device may report the order as pending for ever.
 */
export function readReport<Settings extends OrderInfo>(
  info: DeviceStatusInfo,
  last: PendingSetting,
  read: (info: DeviceStatusInfo) => Settings,
): { settings: Settings; pending: PendingSetting } {
  const settings = read(info);
  // Nothing is known of a closed device. Once it is open again, people still know what they have been told.
  if (!settings.desireFuncCode)
    return { settings, pending: info.deviceId === undefined ? last : noPendingSetting };
  const of = nameSetting(info.deviceId, settings.desireFuncCode);
  const pending = of === last.of ? last : { of, since: Date.now() };
  const isGivenUp = getElapsed(pending.since) > USUAL_PATIENCE_MS;
  return { pending, settings: isGivenUp ? read({ ...info, desireStatus: null }) : settings };
}
