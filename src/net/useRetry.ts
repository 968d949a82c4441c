import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { onNetworkBack } from './reachability';

/** Milliseconds before each further attempt. The last value applies to all that follow. */
const PAUSES = [5_000, 10_000, 20_000, 30_000];

/** Differs by chance, so that not all phones ask in the same second when the service is back. */
const getPause = (attempts: number): number =>
  (PAUSES[Math.min(attempts, PAUSES.length - 1)] ?? 0) * (0.75 + Math.random() / 2);

/**
 * Repeats a failed load while the screen is in front: after pauses that grow with each attempt, and once when the
 * network is back. `failure` is a number that differs for each failure, such as its time. Set it to null only if
 * the load has succeeded or people have asked for it, since the pauses then begin anew. Attempts `byItself` were
 * not requested by anyone, so they must not open a dialog or show a toast.
 */
export function useRetry(failure: number | null, load: (byItself: true) => unknown): void {
  const newest = useRef(load);
  useEffect(() => {
    newest.current = load;
  });
  const attempts = useRef(0);
  useEffect(() => {
    if (failure === null) attempts.current = 0;
  }, [failure]);
  // Whoever comes back does not have to wait as long as before.
  useFocusEffect(
    useCallback(() => {
      attempts.current = 0;
    }, []),
  );

  useFocusEffect(
    useCallback(() => {
      if (failure === null) return;
      const soonest = Date.now() + getPause(0);
      const run = () => {
        stopWaiting();
        attempts.current += 1;
        void newest.current(true);
      };
      let timer = setTimeout(run, getPause(attempts.current));
      const stopWaiting = onNetworkBack(() => {
        clearTimeout(timer);
        timer = setTimeout(run, soonest - Date.now());
      });
      return () => {
        clearTimeout(timer);
        stopWaiting();
      };
    }, [failure]),
  );
}
