import { ApiConfig } from '../../../config/ApiConfig';
import { StorageKeys } from '../../../config/StorageKeys';
import { createUuid } from '../../../core/phone/digest';
import { closePushRoad, openPushRoad } from '../../../core/phone/pushNotifications';
import { readStored, StorageUtil } from '../../../core/storage';
import { toText } from '../../../core/values/json';
import { post } from '../../../net/client';

// The stored serial says that notices for an account reach this phone: it goes only when they no longer do.

async function register(): Promise<boolean> {
  await dropPush().catch(() => {});
  const serial = createUuid();
  await StorageUtil.saveDataAsync(StorageKeys.PUSH_SN, serial);
  const road = await openPushRoad(serial);
  if (!road) return false;
  return (await post({ url: `${ApiConfig.NGINX.USER}/acc/my/push-reg-info`, body: road })).isSuccess;
}

/** A push service that this phone cannot reach may never answer: nobody waits longer (ms) to be let in. */
const PATIENCE = 5000;

/** Notices of the account that has signed in come to this phone. Never fails. */
export function updatePushSn(): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<boolean>((resolve) => {
    timer = setTimeout(() => resolve(false), PATIENCE);
  });
  const registered = register().catch(() => false);
  return Promise.race([registered, tooLate]).finally(() => clearTimeout(timer));
}

async function drop(): Promise<void> {
  if (!(await readStored(StorageKeys.PUSH_SN, toText))) return;
  await closePushRoad();
  await StorageUtil.removeDataAsync(StorageKeys.PUSH_SN);
}
let dropping: Promise<void> | undefined;

/**
 * At every end of a session, and at the next start in case that failed. Whoever signs in meanwhile waits for
 * the same end: a second one would take the new serial along.
 */
export function dropPush(): Promise<void> {
  dropping ??= drop().finally(() => {
    dropping = undefined;
  });
  return dropping;
}
