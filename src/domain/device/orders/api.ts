import { ApiConfig } from '@/config/ApiConfig';
import { fromList, isYes, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { get, notSent, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import {
  transformDeviceListControlInfo,
  transformDeviceListControlInfoByDeviceId,
  transformDeviceListControlInfoByProductId,
} from './controlRights';

/** Calls for orders to devices, and for the right to send them. */

const { CTRL, BATCH } = ApiConfig.NGINX;

/** Whether a device accepts remote orders. */
export const getDeviceCode = async ({
  productKey,
  deviceId,
  ...hooks
}: { productKey?: string | null; deviceId?: DeviceId | null } & ReadHooks) =>
  productKey && deviceId
    ? get({
        url: CTRL + path`/order/manager/get-device-code/${productKey}/${deviceId}`,
        dataTransformer: (answer: unknown) => ({
          supportControl: isYes(toRecord(answer)['supportControl']),
        }),
        ...hooks,
      })
    : notSent;

export const getDeviceControlRightByDeviceId = ({
  deviceIdList,
  ...hooks
}: { deviceIdList: DeviceId[] } & ReadHooks) =>
  post({
    url: `${CTRL}/order/action/control/check-auth`,
    body: { deviceIds: deviceIdList },
    dataTransformer: (answer: unknown) => transformDeviceListControlInfoByDeviceId(toRecord(answer)['data']),
    ...hooks,
  });

export const getDeviceControlRightByProductId = ({
  productIdList,
  ...hooks
}: { productIdList: string[] } & ReadHooks) =>
  post({
    url: `${CTRL}/order/manager/check-product-support`,
    body: productIdList,
    dataTransformer: transformDeviceListControlInfoByProductId,
    ...hooks,
  });

export const getDeviceControlRight = ({
  devicePrductIdList,
  ...hooks
}: { devicePrductIdList: DeviceId[] } & ReadHooks) =>
  post({
    url: `${CTRL}/order/manager/check-support-order`,
    body: devicePrductIdList,
    dataTransformer: fromList(transformDeviceListControlInfo),
    ...hooks,
  });

/** An order that the service hands to a device. */
export interface DeviceTimingTask {
  name: string;
  deviceId: DeviceId;
  releaseTimeType: number;
  orderContentType: number;
  sceneOrderRule: number;
  /** JSON text. */
  orderParams: string;
  timeoutSec: number;
}
/** Returns the ids of the tasks. */
export const sendDeviceBatchTimingTask = ({
  taskList,
  ...hooks
}: { taskList: DeviceTimingTask[] } & FailureHooks) =>
  post({
    url: `${BATCH}/order-timing-task/save`,
    body: { tasks: taskList },
    dataTransformer: (answer: unknown) =>
      toList(toRecord(answer)['tasks']).flatMap((task) => toId(toRecord(task)['id']) ?? []),
    ...hooks,
  });

export interface TimingTaskStatus {
  /** 0: waiting, 100: being sent, 300: upgrading, 400: cancelled, 500: failed, 666: succeeded. */
  status: number | null;
  /** JSON text. */
  result: string | null;
}
export const fetchDeviceTimingTaskResult = ({
  taskIdList,
  ...hooks
}: { taskIdList: DeviceId[] } & ReadHooks) =>
  post({
    url: `${BATCH}/order-timing-task/get-by-ids`,
    body: taskIdList,
    dataTransformer: fromList((answer): TimingTaskStatus[] =>
      toList(answer).map((task) => {
        const { status, result } = toRecord(toRecord(task)['taskStatus']);
        return { status: toNumber(status), result: toText(result) };
      }),
    ),
    ...hooks,
  });
