/** Whether the last request found no network. */
let isLost = false;
const waiting = new Set<() => void>();

/** Calls `run` each time the service answers again after the network was lost. */
export function onNetworkBack(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}

export function noteNetwork(isThere: boolean): void {
  const isBack = isThere && isLost;
  isLost = !isThere;
  if (isBack) for (const run of waiting) run();
}
