import { findFieldValue, YES } from '../model/fields';
import type { ParamCategory } from '../model/records';
import type { DeviceStatusInfo } from '../values/model';
import { findNewestData } from '../values/reports';
import type { OrderInfo } from './model';
import { StrategyType } from './model';

/** All devices have the same code for it. */
const QUICK_REFRESH_SWITCH = '7155';

/**
 * Reads pending and reported orders, and decides for each setting which data to use: the pending order if it
 * changes that setting, so that a choice shows at once, otherwise the device's report.
 */
export function readOrders(info: DeviceStatusInfo) {
  const { desireStatus, realStatus } = info;
  const real = findNewestData(info);
  const dataFor = (...types: { key: string }[]): ParamCategory[] =>
    desireStatus && types.some(({ key }) => key === desireStatus.functionCode) ? desireStatus.data : real;
  const orders: OrderInfo = {
    desireFuncCode: desireStatus?.functionCode ?? null,
    realFuncCode: realStatus?.functionCode ?? null,
    realExecuteStatus: realStatus?.executeStatus ?? null,
    isOpenQuickRefresh:
      findFieldValue(dataFor(StrategyType.QUICK_REFRESH), QUICK_REFRESH_SWITCH)?.orgValue === YES,
  };
  return { real, dataFor, orders };
}
