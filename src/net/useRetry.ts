import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { tryLater } from './reachability';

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
      return tryLater(attempts.current, () => {
        attempts.current += 1;
        void newest.current(true);
      });
    }, [failure]),
  );
}
