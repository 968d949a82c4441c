import { type OrderInfo, StrategyExecuteStatus } from '../model/orders';

/** How the orders to a device get on, seen from what it reports. */
export interface OrderProgress {
  /** The code of the order whose end nobody has told yet. */
  awaited: string | null;
  /** How the last one ended, until the next one is on its way. */
  ended: { code: string; isSuccess: boolean } | null;
}
export const noOrder: OrderProgress = { awaited: null, ended: null };

const { SUCCESS, FAILED, PLAN_FAILED } = StrategyExecuteStatus;
const FINAL: (number | null)[] = [SUCCESS.code, FAILED.code, PLAN_FAILED.code];

/** An order ends when the device says how, which may come later than the service stops waiting for it. */
export function followOrder(
  { awaited, ended }: OrderProgress,
  { desireFuncCode, realFuncCode, realExecuteStatus }: OrderInfo,
): OrderProgress {
  const isEnded = awaited && awaited !== desireFuncCode && awaited === realFuncCode;
  if (isEnded && FINAL.includes(realExecuteStatus))
    return {
      awaited: desireFuncCode,
      ended: { code: awaited, isSuccess: realExecuteStatus === SUCCESS.code },
    };
  return { awaited: desireFuncCode ?? awaited, ended: desireFuncCode ? null : ended };
}
