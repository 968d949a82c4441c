import { useCallback, useState } from 'react';
import { usePolling } from '@/core/usePolling';
import { useRetry } from './useRetry';

/**
 * Keeps loading while the screen is in front: at once, then regularly, in milliseconds, and sooner after a failure.
 * `load` returns null if its answer is no longer needed. Returns a function that loads at once.
 */
export function useRegularLoad<Answer extends { isSuccess: boolean } | null>(
  load: () => Promise<Answer>,
  every: number | null,
): () => Promise<Answer> {
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const run = useCallback(async () => {
    const answer = await load();
    if (answer) setFailedAt(answer.isSuccess ? null : Date.now());
    return answer;
  }, [load]);
  usePolling(run, every);
  useRetry(every === null ? null : failedAt, run);
  return run;
}
