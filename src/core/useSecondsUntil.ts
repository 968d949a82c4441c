import { useEffect, useMemo, useReducer } from 'react';
import { getElapsed } from './clock';

/** Returns the seconds left until a time (ms since 1970), and re-renders every second. 0 without a time. */
export function useSecondsUntil(time: number | null): number {
  const [, count] = useReducer((ticks: number) => ticks + 1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time has its own start
  const start = useMemo(Date.now, [time]);
  useEffect(() => {
    if (time === null) return;
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [time]);
  return time === null ? 0 : Math.max(0, Math.ceil((time - start - getElapsed(start)) / 1000));
}
