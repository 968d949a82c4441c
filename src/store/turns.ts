import { getSession } from '@/core/session';

/** The end of the newest work of each kind. */
const turns = new WeakMap<AbortSignal, Map<string, Promise<unknown>>>();

/**
 * Begins once all earlier work of this kind and session has ended. People may have left that and corrected what they
 * had entered: the correction must reach the service last.
 */
export function inTurn<Data>(kind: string, work: () => Promise<Data>): Promise<Data> {
  const own = turns.get(getSession()) ?? new Map<string, Promise<unknown>>();
  turns.set(getSession(), own);
  const former = own.get(kind);
  const ended = former ? former.then(work) : work();
  own.set(
    kind,
    ended.catch(() => {}),
  );
  return ended;
}
