import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';

/**
 * Runs at once, then every so many milliseconds while the screen is in front. Whoever comes back to it
 * later than that, from another screen or another app, finds it run again. Without a time it does not run.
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
        if (Date.now() - last.current >= every) {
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
