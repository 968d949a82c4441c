/** Addresses whose last request found no network. */
const unreachable = new Set<string>();
const waiting = new Set<() => void>();

/** Calls `run` each time the service answers again after the network was lost. */
export function onNetworkBack(run: () => void): () => void {
  waiting.add(run);
  return () => void waiting.delete(run);
}

export function noteNetwork(isThere: boolean, address = ''): void {
  if (!isThere) {
    unreachable.add(address);
    return;
  }
  // Other addresses may have answered all the time. Only one that had failed shows that the network is back.
  if (!unreachable.delete(address)) return;
  unreachable.clear();
  for (const run of [...waiting]) run();
}
