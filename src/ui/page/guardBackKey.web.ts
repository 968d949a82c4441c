type Guard = { current?: () => void };
/** The latest comes last and is the only one that is asked. */
const guards: Guard[] = [];
const listeners = new Set<() => void>();

/** Asks the latest guard; false where there is none. */
export function pressGuardedBackKey(): boolean {
  guards.at(-1)?.current?.();
  return guards.length > 0;
}
/** How many guards know a way back. */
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

/** In a browser, its own back key and Escape do what the back key does on Android. */
export function guardBackKey(guard: Guard): () => void {
  guards.push(guard);
  tell();
  addEventListener('keydown', onKeyDown);
  return () => {
    guards.splice(guards.indexOf(guard), 1);
    tell();
  };
}
