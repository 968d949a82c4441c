import { getElapsed } from '@/core/clock';
import { getSession } from '@/core/session';

/** Addresses whose last request found no network. */
const unreachable = new Set<string>();
const waiting = new Set<() => void>();

/** Calls `run` each time the service answers again after the network was lost. */
export function onNetworkBack(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}

/** The client calls it after each request. */
export function noteNetwork(isThere: boolean, address: string): void {
  if (!isThere) {
    unreachable.add(address);
    return;
  }
  // Other addresses may have answered all the time. Only one that had failed shows that the network is back.
  if (!unreachable.delete(address)) return;
  unreachable.clear();
  for (const run of [...waiting]) run();
}

/** Milliseconds before each further attempt. The last value applies to all that follow. */
const PAUSES = [5_000, 10_000, 20_000, 30_000];

/** Makes a pause differ by chance, so that not all phones ask in the same second when the service is back. */
export const vary = (pause: number): number => pause * (0.75 + Math.random() / 2);
const getPause = (attempts: number): number => vary(PAUSES[Math.min(attempts, PAUSES.length - 1)] ?? 0);

/**
 * Calls `run` once, after a pause that grows with the number of `attempts` so far, or sooner if the network is
 * back. Returns a function that stops it. Nothing may repeat a request in any other way.
 */
export function tryLater(attempts: number, run: () => void): () => void {
  const start = Date.now();
  const shortest = getPause(0);
  const runNow = () => {
    stopWaiting();
    run();
  };
  let timer = setTimeout(runNow, getPause(attempts));
  const stopWaiting = onNetworkBack(() => {
    clearTimeout(timer);
    timer = setTimeout(runNow, Math.max(0, shortest - getElapsed(start)));
  });
  return () => {
    clearTimeout(timer);
    stopWaiting();
  };
}

/** Waits as long as `tryLater`, but only within the session: what follows does not happen in the next one. */
export function untilLater(attempts: number): Promise<void> {
  const session = getSession();
  return new Promise((goOn) => {
    tryLater(attempts, () => !session.aborted && goOn());
  });
}

/**
 * Loads a script, also if that fails at first: in browsers the network may be lost. React's `lazy` would not try again,
 * and would end the whole app.
 */
export const keepLoading = <Module>(load: () => Promise<Module>, attempts = 0): Promise<Module> =>
  load().catch(() => new Promise((goOn) => tryLater(attempts, () => goOn(keepLoading(load, attempts + 1)))));
