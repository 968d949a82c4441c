import { useEffect, useRef } from 'react';

/** The latest comes last and is the only one that is asked. */
const guards: (() => void)[] = [];
const onKeyDown = ({ key }: KeyboardEvent) => {
  if (key === 'Escape') guards.at(-1)?.();
};

/** In a browser, Escape does what the back key does on Android. */
export function useBackKeyGuard(isActive: boolean, onBackKey?: () => void): void {
  const latest = useRef(onBackKey);
  latest.current = onBackKey;
  useEffect(() => {
    if (!isActive) return;
    const guard = () => latest.current?.();
    guards.push(guard);
    addEventListener('keydown', onKeyDown);
    return () => void guards.splice(guards.indexOf(guard), 1);
  }, [isActive]);
}
