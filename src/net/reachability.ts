/** Whether the last request found no network. */
let isLost = false;
const waiting = new Set<() => void>();

/** Calls `run` each time the service answers again after the network was lost. */
export function onNetworkBack(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}

/** Milliseconds between a failure and the next attempt. */
const AGAIN_AFTER = 10_000;

/** Calls `run` some seconds after a failure, and as soon as the network is back. Returns a function that stops it. */
export function runAgain(run: () => void): () => void {
  const timer = setTimeout(run, AGAIN_AFTER);
  const stopWaiting = onNetworkBack(run);
  return () => {
    clearTimeout(timer);
    stopWaiting();
  };
}

export function noteNetwork(isThere: boolean): void {
  const isBack = isThere && isLost;
  isLost = !isThere;
  if (isBack) for (const run of waiting) run();
}
