import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { getElapsed } from './clock';

/**
 * Calls `run` at once and then regularly, in milliseconds, while the screen is in front. If people return after
 * a longer time, also from another app, it runs at once. Without an interval it never runs.
 */
export function usePolling(run: () => unknown, every: number | null): void {
  const last = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another task has not run yet
  useEffect(() => {
    last.current = 0;
  }, [run]);

  useFocusEffect(
    useCallback(() => {
      if (!every) return;
      let timer: ReturnType<typeof setTimeout>;
      const runWhenDue = () => {
        clearTimeout(timer);
        if (getElapsed(last.current) >= every) {
          last.current = Date.now();
          run();
        }
        timer = setTimeout(runWhenDue, last.current + every - Date.now());
      };
      runWhenDue();
      const foreground = AppState.addEventListener('change', (state) => {
        if (state === 'active') runWhenDue();
      });
      return () => {
        clearTimeout(timer);
        foreground.remove();
      };
    }, [run, every]),
  );
}
