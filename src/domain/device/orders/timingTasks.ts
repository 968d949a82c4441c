import { getElapsed } from '@/core/clock';
import { pause } from '@/core/session';
import { silent } from '@/net/client';
import { type Result, success } from '@/store/effects';
import { followWrite } from '@/store/lateWrites';
import type { DeviceId } from '../model/records';
import {
  type DeviceTimingTask,
  fetchDeviceTimingTaskResult,
  sendDeviceBatchTimingTask,
  type TimingTaskStatus,
} from './api';

/** Tasks that the service passes to a device. The app follows them until they end. */

export const SceneOrderRuleType = {
  SWITCH_SOCKET: 15,
  FIND_DEVICE: 28,
  LINK_DEVICE: 29,
  AC_OUTPUT_SOURCE: 32,
} as const;

export const TimingTaskStateType = {
  WAIT_SEND: 0,
  SENDING: 100,
  UPGRADING: 300,
  END: 400,
  FAILED: 500,
  SUCCESS: 666,
} as const;
const FINISHED: unknown[] = [
  TimingTaskStateType.END,
  TimingTaskStateType.FAILED,
  TimingTaskStateType.SUCCESS,
];

const CHECK_EVERY_MS = 2000;
/** Time after the device's limit in which the service may still report the result. */
const GRACE_MS = 15_000;

export const generateDeviceTimingTask = ({
  name,
  deviceId,
  sceneType,
  params = {},
  timeout = 60,
}: {
  name: string;
  deviceId: DeviceId;
  sceneType: (typeof SceneOrderRuleType)[keyof typeof SceneOrderRuleType];
  params?: object;
  /** Seconds. */
  timeout?: number;
}): DeviceTimingTask => ({
  name,
  deviceId,
  releaseTimeType: 0,
  orderContentType: 1,
  sceneOrderRule: sceneType,
  orderParams: JSON.stringify(params),
  timeoutSec: timeout,
});

/**
 * Resolves when the task has ended, or when no result can be expected: `isLost`. Failures show no message. Sends it
 * again if the answer got lost: a device that carries it out twice is in the same state. `signal` stops the waiting,
 * but not the task itself.
 */
export async function executeAndCheckDeviceTimingTask(
  task: DeviceTimingTask,
  signal?: AbortSignal,
): Promise<Result<TimingTaskStatus>> {
  const start = Date.now();
  let taskId: DeviceId | undefined;
  /** Whether an earlier attempt may have reached the device: that the next one is refused then says nothing. */
  let isLost = false;
  while (!signal?.aborted) {
    // Look at the time first: a phone that has slept has to ask once more, but must not send an old order.
    const elapsed = getElapsed(start);
    const isLate = elapsed >= task.timeoutSec * 1000 + GRACE_MS;
    if (taskId) {
      // A failed request does not end the task: the next one may succeed.
      const answer = await fetchDeviceTimingTaskResult({ taskIdList: [taskId], ...silent });
      const state = answer.isSuccess ? answer.data[0] : undefined;
      if (state && FINISHED.includes(state.status))
        return state.status === TimingTaskStateType.SUCCESS ? success(state) : { isSuccess: false, isLost };
    } else if (!isLate) {
      const write = followWrite(silent);
      const sent = write.noteReason(await sendDeviceBatchTimingTask({ taskList: [task], ...write.hooks }));
      if (sent.isSuccess && sent.data[0]) taskId = sent.data[0];
      else if (!sent.isSuccess && sent.isLost) isLost = true;
      else return { isSuccess: false, isLost };
    }
    if (isLate) break;
    // The longer it takes, the less often.
    await pause(Math.max(CHECK_EVERY_MS, elapsed / 10));
  }
  return { isSuccess: false, isLost: true };
}
