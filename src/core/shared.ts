import { useSyncExternalStore } from 'react';

/** A value outside the store that views follow. */
export function createShared<Value>(start: Value) {
  let value = start;
  const listeners = new Set<() => void>();
  const get = () => value;
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    get,
    set(next: Value) {
      value = next;
      for (const listener of listeners) listener();
    },
    /** Renders again whenever it changes. */
    useValue: () => useSyncExternalStore(subscribe, get),
  };
}
