import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { runAgain } from './reachability';

/**
 * Repeats a failed load while the screen is in front: some seconds after each failure, and at once when the
 * network is back. `failure` is a number that differs for each failure, such as its time, or null if there is
 * none.
 */
export function useRetry(failure: number | null, load: (byItself: boolean) => unknown): void {
  useFocusEffect(
    useCallback(() => (failure === null ? undefined : runAgain(() => load(true))), [failure, load]),
  );
}
