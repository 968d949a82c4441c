const resets: (() => void)[] = [];

/** State that calls may change: `current` goes back to what `start` gives when the cloud is reset. */
export function state<T>(start: () => T): { current: T } {
  const holder = { current: start() };
  resets.push(() => {
    holder.current = start();
  });
  return holder;
}

export const resetAll = () => resets.forEach((reset) => void reset());
