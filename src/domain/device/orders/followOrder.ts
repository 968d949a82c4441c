import { createAction } from '@reduxjs/toolkit';
import { type DeviceStatusInfo, type OrderInfo, StrategyExecuteStatus } from '../model/orders';

/** The progress of the orders to a device, as far as its reports show. */
export interface OrderProgress {
  /** The code of the order whose result the device has not reported yet. */
  awaited: string | null;
  /** When it was first reported (ms). */
  since: number;
  /** The result of the last order, until the next one is sent. */
  ended: { code: string; isSuccess: boolean } | null;
}
export const noOrder: OrderProgress = { awaited: null, since: 0, ended: null };

const { SUCCESS, FAILED, PLAN_FAILED } = StrategyExecuteStatus;
const FINAL: (number | null)[] = [SUCCESS.code, FAILED.code, PLAN_FAILED.code];
/** The service gives a device a minute. */
const PATIENCE_MS = 2 * 60_000;

/** The device has been silent for too long; should it still answer, that counts. */
const isGivenUp = ({ awaited, ended }: OrderProgress) => awaited !== null && awaited === ended?.code;

/** An order ends when the device reports its result, which may be after the service has stopped waiting. */
export function followOrder(
  progress: OrderProgress,
  { desireFuncCode, realFuncCode, realExecuteStatus }: OrderInfo,
): OrderProgress {
  const { awaited, since, ended } = progress;
  const now = Date.now();
  if (awaited && awaited !== desireFuncCode && awaited === realFuncCode && FINAL.includes(realExecuteStatus))
    return {
      awaited: desireFuncCode,
      since: now,
      ended: { code: awaited, isSuccess: realExecuteStatus === SUCCESS.code },
    };
  if (desireFuncCode && desireFuncCode !== awaited)
    return { awaited: desireFuncCode, since: now, ended: null };
  if (!awaited || isGivenUp(progress)) return progress;
  const isOnItsWay = [desireFuncCode, realFuncCode].includes(awaited);
  if (isOnItsWay && now - since > PATIENCE_MS)
    return { awaited, since, ended: { code: awaited, isSuccess: false } };
  return { awaited, since, ended: desireFuncCode ? null : ended };
}

/** Reports name an order by its kind alone: a new one would be taken for one of its kind that was given up. */
export const orderSent = createAction('device/orderSent');
export const startAnew = (progress: OrderProgress): OrderProgress =>
  isGivenUp(progress) ? noOrder : progress;

/** The settings of a device, and its order: what it never confirms changes none of them. */
export function readReport<Settings extends OrderInfo>(
  info: DeviceStatusInfo,
  last: OrderProgress,
  read: (info: DeviceStatusInfo) => Settings,
): { settings: Settings; order: OrderProgress } {
  const settings = read(info);
  const order = followOrder(last, settings);
  return { order, settings: isGivenUp(order) ? read({ ...info, desireStatus: null }) : settings };
}
