import { ApiConfig } from '@/config/ApiConfig';
import { StorageKeys } from '@/config/StorageKeys';
import { createUuid } from '@/core/phone/digest';
import { requestPermissionForNotifications } from '@/core/phone/permissions';
import { closePushChannel, openPushChannel } from '@/core/phone/pushNotifications';
import { getSession } from '@/core/session';
import { getToken } from '@/core/settings';
import { readStored, StorageUtil } from '@/core/storage';
import { toText } from '@/core/values/json';
import { createQueue } from '@/core/withinTime';
import { post, silent } from '@/net/client';
import { untilLater } from '@/net/reachability';

// A stored serial means that push notifications for an account reach this phone. It is stored when the service
// has confirmed the registration, and removed only when notifications have certainly stopped.

const { PUSH_SN } = StorageKeys;
const loadSerial = () => readStored(PUSH_SN, toText);

/** Resolves to false if the service has not confirmed it. */
async function register(): Promise<boolean> {
  const serial = (await loadSerial()) ?? createUuid();
  const channel = await openPushChannel(serial);
  if (!channel) return true;
  const answer = await post({
    url: `${ApiConfig.NGINX.USER}/acc/my/push-reg-info`,
    body: channel,
    ...silent,
  });
  if (answer.isSuccess) await StorageUtil.saveDataAsync(PUSH_SN, serial);
  return answer.isSuccess;
}

async function drop(): Promise<void> {
  // The service may have accepted a registration although its answer got lost. If this fails, the next start
  // tries again.
  if (!(await loadSerial())) await StorageUtil.saveDataAsync(PUSH_SN, createUuid());
  await closePushChannel();
  await StorageUtil.removeDataAsync(PUSH_SN);
}

/** Otherwise the end of a former session could remove the new registration. */
const oneByOne = createQueue(5000);

/** A minute in all. Some phones can never be reached. */
const TRIES = 5;

/** Failures never block the sign-in. Nobody notices them, and the next start, which tries again, may be days away. */
async function registerAfter(step: () => Promise<void>): Promise<void> {
  const session = getSession();
  const isOver = new Promise<true>((resolve) => session.addEventListener('abort', () => resolve(true)));
  for (let tries = 0; tries < TRIES; tries += 1) {
    if (tries) await untilLater(tries - 1);
    const isDone = await oneByOne(async () => {
      if (!tries) await step();
      return !getToken() || session.aborted || Promise.race([register(), isOver]);
    }).catch(() => false);
    if (isDone) return;
  }
}

/** Renews the registration at each start with a session, and whenever the way to reach the phone has changed. */
export const renewPush = (): Promise<void> => registerAfter(async () => {});

/**
 * Registers after a sign-in, with a new serial: notifications for the previous account may still arrive under
 * the old one.
 */
export function updatePushSn(): Promise<void> {
  void requestPermissionForNotifications().catch(() => {});
  return registerAfter(async () => {
    if (await loadSerial()) await drop().catch(() => StorageUtil.removeDataAsync(PUSH_SN));
  });
}

/** Call it whenever a session ends. The next start repeats it if it failed. */
export const dropPush = (): Promise<void> => oneByOne(drop);
export const hasPush = async (): Promise<boolean> => Boolean(await loadSerial());
