type Guard = { current?: () => void };
/** The last one is the newest, and the only one that is called. */
const guards: Guard[] = [];
const listeners = new Set<() => void>();

/** Calls the newest guard. Returns false if there is none. */
export function pressGuardedBackKey(): boolean {
  guards.at(-1)?.current?.();
  return guards.length > 0;
}
/** Returns how many guards have a handler. */
export const countWaysBack = (): number => guards.filter(({ current }) => current).length;
export function watchBackKeyGuards(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const tell = () => {
  for (const listener of listeners) listener();
};

const onKeyDown = ({ key }: KeyboardEvent) => {
  if (key === 'Escape') pressGuardedBackKey();
};

/** In browsers, the back button and Escape act like Android's back key. */
export function guardBackKey(guard: Guard): () => void {
  guards.push(guard);
  tell();
  addEventListener('keydown', onKeyDown);
  return () => {
    guards.splice(guards.indexOf(guard), 1);
    tell();
  };
}
