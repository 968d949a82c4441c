let session = new AbortController();

/**
 * Aborted when the one who is signed in now no longer is. Whatever began in a session ends with it, so that nothing
 * of one account is sent, stored or told in the next one's name.
 */
export const getSession = (): AbortSignal => session.signal;

export function closeSession(): void {
  const former = session;
  session = new AbortController();
  former.abort();
}

/** Waits, but only within the session: what follows does not happen in the next one. */
export function pause(milliseconds: number): Promise<void> {
  const own = getSession();
  return new Promise((resolve) => {
    setTimeout(() => !own.aborted && resolve(), milliseconds);
  });
}
