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
