import { toNumber } from '@/core/values/json';
import { fieldsByCode, findFieldValue, YES } from '../model/fields';
import type { ParamCategory } from '../model/records';
import { StrategyType } from '../orders/model';
import { readOrders } from '../orders/readOrders';
import type { DeviceStatusInfo } from '../values/model';
import { type SmartSocketFormattedInfo, type SocketValues, TABLE_KEY } from './model';

export function transformFieldListData(categories: ParamCategory[] | null | undefined): SocketValues {
  const fields = fieldsByCode(categories);
  return {
    usePower: toNumber(fields.get(TABLE_KEY.USE_POWER)?.value),
    dayUseValue: toNumber(fields.get(TABLE_KEY.DAY_USE_VALUE)?.value),
  };
}

export function transformStrageyInfo(info: DeviceStatusInfo): SmartSocketFormattedInfo {
  const { real, dataFor, orders } = readOrders(info);
  return {
    ...orders,
    ...transformFieldListData(real),
    switchOn: findFieldValue(dataFor(StrategyType.SWITCH), TABLE_KEY.SIWTCH_ON)?.orgValue === YES,
  };
}
