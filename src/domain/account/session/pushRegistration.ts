import { ApiConfig } from '../../../config/ApiConfig';
import { StorageKeys } from '../../../config/StorageKeys';
import { createUuid } from '../../../core/phone/digest';
import { requestPermissionForNotifications } from '../../../core/phone/permissions';
import { closePushRoad, openPushRoad } from '../../../core/phone/pushNotifications';
import { getToken } from '../../../core/settings';
import { readStored, StorageUtil } from '../../../core/storage';
import { toText } from '../../../core/values/json';
import { post, silent } from '../../../net/client';

// The stored serial says that notifications for an account reach this phone: it comes when the service has confirmed
// that, and goes only when they surely come no more.

const { PUSH_SN } = StorageKeys;
const loadSerial = () => readStored(PUSH_SN, toText);

async function register(): Promise<void> {
  const serial = (await loadSerial()) ?? createUuid();
  const road = await openPushRoad(serial);
  if (!road) return;
  const answer = await post({ url: `${ApiConfig.NGINX.USER}/acc/my/push-reg-info`, body: road, ...silent });
  if (answer.isSuccess) await StorageUtil.saveDataAsync(PUSH_SN, serial);
}

async function drop(): Promise<void> {
  // The service may have taken a registration without an answer. Should this fail, the next start tries again.
  if (!(await loadSerial())) await StorageUtil.saveDataAsync(PUSH_SN, createUuid());
  await closePushRoad();
  await StorageUtil.removeDataAsync(PUSH_SN);
}

/** A push service that the phone cannot reach may never answer: the next step waits no longer (ms). */
const PATIENCE = 5000;
let last: Promise<unknown> = Promise.resolve();

/** One step after another: the end of a former session would else take the new registration along. */
function inTurn(step: () => Promise<void>): Promise<void> {
  let timer: ReturnType<typeof setTimeout>;
  const tooLong = new Promise((resolve) => {
    timer = setTimeout(() => resolve(null), PATIENCE);
  });
  const turn = Promise.race([last, tooLong]).then(() => {
    clearTimeout(timer);
    return step();
  });
  last = turn.catch(() => {});
  return turn;
}

/** A refusal or a failure here keeps nobody out: the next start tries again. */
function registerAfter(step: () => Promise<void>): Promise<void> {
  const token = getToken();
  return inTurn(async () => {
    await step();
    // Whoever has signed out meanwhile wants no more push notifications.
    if (token && token === getToken()) await register();
  }).catch(() => {});
}

/** At each start with a session, and whenever the phone can be reached in another way than before. */
export const renewPush = (): Promise<void> => registerAfter(async () => {});

/** After a sign-in. The serial is a new one: under the old one notifications for another account may still come. */
export function updatePushSn(): Promise<void> {
  void requestPermissionForNotifications().catch(() => {});
  return registerAfter(async () => {
    if (await loadSerial()) await drop().catch(() => StorageUtil.removeDataAsync(PUSH_SN));
  });
}

/** At every end of a session, and at the next start in case that failed. */
export const dropPush = (): Promise<void> => inTurn(drop);
export const hasPush = async (): Promise<boolean> => Boolean(await loadSerial());
