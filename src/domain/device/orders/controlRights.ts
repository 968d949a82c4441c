import { isYes, toId, toList, toRecord } from '@/core/values/json';

/** Returns by device id whether it can be controlled, or null if the service did not say. */
export const transformDeviceListControlInfoByDeviceId = (answer: unknown): Record<string, boolean> | null =>
  answer == null
    ? null
    : Object.fromEntries(Object.entries(toRecord(answer)).map(([id, code]) => [id, code === 1]));

/** Returns by product id whether such devices accept orders, or null if the service did not say. */
export const transformDeviceListControlInfoByProductId = (answer: unknown): Record<string, boolean> | null =>
  answer == null
    ? null
    : Object.fromEntries(Object.entries(toRecord(answer)).map(([id, code]) => [id, code === '1']));

/** Returns by device id whether it accepts orders. */
export const transformDeviceListControlInfo = (answer: unknown): Record<string, boolean> =>
  Object.fromEntries(
    toList(answer).flatMap((row) => {
      const { deviceId, isSupport } = toRecord(row);
      const id = toId(deviceId);
      return id ? [[id, isYes(isSupport)]] : [];
    }),
  );
