import { useEffect, useReducer } from 'react';

/** Returns the seconds left until a time (ms since 1970), and re-renders every second. 0 without a time. */
export function useSecondsUntil(time: number | null): number {
  const [, count] = useReducer((ticks: number) => ticks + 1, 0);
  useEffect(() => {
    if (time === null) return;
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [time]);
  return time === null ? 0 : Math.max(0, Math.ceil((time - Date.now()) / 1000));
}
