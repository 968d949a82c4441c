import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onNetworkBack } from './reachability';

/** Milliseconds between a failure and the next attempt. */
const AGAIN_AFTER = 10_000;

/**
 * Told of a `failure` by a number that no other one has, null when there is none.
 * Loads again `byItself` what has failed, for as long as the screen is in front: some time after each failure,
 * and at once when the network is back.
 */
export function useRetry(failure: number | null, load: (byItself: boolean) => unknown): void {
  useFocusEffect(
    useCallback(() => {
      if (failure === null) return;
      const timer = setTimeout(load, AGAIN_AFTER, true);
      const stopWaiting = onNetworkBack(() => load(true));
      return () => {
        clearTimeout(timer);
        stopWaiting();
      };
    }, [failure, load]),
  );
}
