/** Whether the network was there at the last request, for whoever waits for its return. */
let isLost = false;
const waiting = new Set<() => void>();

/** Runs each time when the service answers again after a while without a network. */
export function onNetworkBack(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}

export function noteNetwork(isThere: boolean): void {
  const isBack = isThere && isLost;
  isLost = !isThere;
  if (isBack) for (const run of waiting) run();
}
