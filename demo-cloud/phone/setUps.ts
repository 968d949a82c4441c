import { setTimeout as sleep } from 'node:timers/promises';
import { state } from '../state';
import { bringOnline } from '../world/arrivals';
import { type Fate, findProduct, networkingOf, stock } from '../world/catalogue';
import { accessPointOf, HOME_NETWORK, joinedNetwork, phone } from './phone';

/** Above 0 all went well. */
export const Code = {
  CONFIGURED: 1000,
  PASSWORD_CORRECT: 1002,
  AUTHORISED: 1003,
  DATA_MODE_CHANGED: 1004,
  BLUETOOTH_OFF: -1001,
  NO_DEVICE: -1003,
  NO_CLOUD: -1009,
  LOCATION_OFF: -1013,
  STOPPED: -1000,
  WRONG_WIFI_PASSWORD: -2005,
  WRONG_DEVICE_PASSWORD: -3000,
} as const;

/** Password of devices whose label is lost. */
const USUAL_PASSWORD = 'Sunny123';

const findStock = (sn: string) => stock.find((product) => product.sn === sn);

export function isRightPassword(sn: string, password: string) {
  const product = findProduct(sn);
  if (product && networkingOf(product).extend1 !== 1) return true;
  return password === (findStock(sn)?.password ?? USUAL_PASSWORD);
}

export interface SetUp {
  over: 'wifi' | 'bluetooth';
  sn: string;
  devicePassword: string;
  ssid: string;
  /** Password of the Wi-Fi. */
  password: string;
  isOnlyCheckPassword?: boolean;
  isOnlyChangeAuth?: boolean;
  /** 1: Wi-Fi only, 2: mobile data as well, 0: no change. */
  deviceDataMode?: number;
}

/** Devices after their first set-up. The next one succeeds, whatever went wrong before. */
const tried = state(() => new Set<string>());
/** Ends what is running. Each way has its own. */
const running = state((): { [over in SetUp['over']]?: () => void } => ({}));

export const isSettingUp = () => Object.keys(running.current).length > 0;
export function stopSetUp(over: SetUp['over']) {
  running.current[over]?.();
  delete running.current[over];
}

const NO_ANSWER = -1;

type Step = [seconds: number, message: string, end?: number | 'never'];

function takeFate(sn: string): Fate | undefined {
  if (tried.current.has(sn)) return undefined;
  tried.current.add(sn);
  return findStock(sn)?.fate;
}

const goal = ({ isOnlyCheckPassword, isOnlyChangeAuth, deviceDataMode }: SetUp) => {
  if (isOnlyCheckPassword) return Code.PASSWORD_CORRECT;
  if (isOnlyChangeAuth) return Code.AUTHORISED;
  return deviceDataMode ? Code.DATA_MODE_CHANGED : Code.CONFIGURED;
};

/** Steps of a set-up. It ends at the first step with a result. */
function stepsOf(setUp: SetUp, fate?: Fate): Step[] {
  const { over, sn, devicePassword } = setUp;
  const isAway = fate === 'outOfRange' || (over === 'wifi' && joinedNetwork() !== accessPointOf(sn));
  const isRefused = over === 'bluetooth' && !isRightPassword(sn, devicePassword);
  const end = goal(setUp);
  return [
    [isAway ? 14 : 3, 'Looking for the device', isAway ? Code.NO_DEVICE : undefined],
    [2, 'Connected', fate === 'silent' ? 'never' : undefined],
    [1, 'Checking the device password', isRefused ? Code.WRONG_DEVICE_PASSWORD : undefined],
    ...(end === Code.CONFIGURED
      ? ([
          [4, 'Joining the Wi-Fi', fate === 'wrongWifiPassword' ? Code.WRONG_WIFI_PASSWORD : undefined],
          [4, 'Looking for the cloud', fate === 'failsAfterWifi' ? Code.NO_CLOUD : undefined],
        ] satisfies Step[])
      : []),
    [1, 'Done', end],
  ];
}

/** The Wi-Fi of a device ends when it restarts. Phones then return to the one they know. */
async function restart(sn: string) {
  await sleep(6 * phone.current.second, undefined, { ref: false });
  if (phone.current.network === accessPointOf(sn)) phone.current.network = HOME_NETWORK;
}

function finish({ over, sn, ssid, deviceDataMode }: SetUp, code: number, fate?: Fate) {
  if (code === Code.CONFIGURED) bringOnline(sn, { wifi: ssid, isMobile: false });
  if (code === Code.DATA_MODE_CHANGED)
    bringOnline(sn, { wifi: HOME_NETWORK, isMobile: deviceDataMode === 2 });
  if (over === 'wifi' && code > 0 && fate !== 'keepsPhone') void restart(sn);
}

/** Takes as long as a real device. */
export async function play(setUp: SetUp) {
  const { over } = setUp;
  stopSetUp(over);
  const log: { date: string; message: string }[] = [];
  const stopped = new Promise<'stopped'>((done) => {
    running.current[over] = () => done('stopped');
  });
  const planned = phone.current.nextResult;
  phone.current.nextResult = 0;
  const fate = planned === NO_ANSWER ? 'silent' : planned ? undefined : takeFate(setUp.sn);
  for (const [seconds, message, end] of stepsOf(setUp, fate)) {
    log.push({ date: new Date().toISOString(), message });
    const ending = end === 'never' ? new Promise<never>(() => {}) : sleep(seconds * phone.current.second);
    if ((await Promise.race([ending, stopped])) === 'stopped') return { result: Code.STOPPED, log };
    if (typeof end !== 'number') continue;
    const result = (end > 0 && planned) || end;
    delete running.current[over];
    finish(setUp, result, fate);
    return { result, log };
  }
  return { result: Code.STOPPED, log };
}
