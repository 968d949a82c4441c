const resets: (() => void)[] = [];

/** State that calls may change. A reset restores the value of `start`. */
export function state<T>(start: () => T): { current: T } {
  const holder = { current: start() };
  resets.push(() => {
    holder.current = start();
  });
  return holder;
}

export const resetAll = () => resets.forEach((reset) => void reset());
