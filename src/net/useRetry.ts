import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { runAgain } from './reachability';

/**
 * Told of a `failure` by a number that no other one has, null when there is none.
 * Loads again `byItself` what has failed, for as long as the screen is in front: some time after each failure,
 * and at once when the network is back.
 */
export function useRetry(failure: number | null, load: (byItself: boolean) => unknown): void {
  useFocusEffect(
    useCallback(() => (failure === null ? undefined : runAgain(() => load(true))), [failure, load]),
  );
}
