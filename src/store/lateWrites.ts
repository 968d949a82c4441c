import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { getToken } from '@/core/settings';
import { renewShown } from '@/core/useOnShow';
import { withRemark } from '@/core/values/texts';
import { isLeftToPage, UNREADABLE } from '@/net/client';
import { findReason } from '@/net/firmwareCodes';
import type { Failure, FailureHooks, Result } from './effects';

/** Tells the end of something that people no longer wait for, wherever they are by now. */
export function tellLateResult(
  result: Result<unknown>,
  whenFailed: TextKey = 'own_left_failed',
  whenDone: TextKey = 'own_left_done',
): void {
  // Also after a failure: earlier steps may have changed something.
  renewShown();
  if (result.isSuccess) {
    HudUtil.showToast(i18nt(whenDone));
    return;
  }
  const text = i18nt(result.isLost ? 'own_answer_lost' : whenFailed);
  HudUtil.showToastLong(result.reason ? withRemark(text, result.reason) : text);
}

/** A page's reactions to failures, until people have left the request: the page may hold another input by then. */
export const whileWaiting = (
  waiting: AbortSignal | undefined,
  { errorHandler, fetchErrorHandler }: FailureHooks,
): FailureHooks => ({
  errorHandler: (status, code) => (waiting?.aborted ? isLeftToPage(status) : errorHandler?.(status, code)),
  fetchErrorHandler: (...failure) => waiting?.aborted || fetchErrorHandler?.(...failure),
});

/** A gateway has given up. */
const isGateway = (status: number): boolean => status === 502 || status === 504;
/** Nobody knows what the service has done. */
export const isUncertain = (status: number): boolean => isGateway(status) || status === UNREADABLE;

/** Learns why a write fails, and tells its end if people do not wait for it. */
export function followWrite(hooks: FailureHooks) {
  const noted: Pick<Failure, 'isLost' | 'reason'> = {};
  const waiting = new AbortController();
  let isTokenRefused = false;
  let isGivenUp = false;
  const { errorHandler, fetchErrorHandler } = whileWaiting(waiting.signal, hooks);
  return {
    hooks: {
      errorHandler(status, code) {
        if (isUncertain(status)) noted.isLost = true;
        isGivenUp = isGateway(status);
        if (isGivenUp) return true;
        noted.reason = findReason(status, code) || undefined;
        isTokenRefused = !isLeftToPage(status);
        return errorHandler?.(status, code);
      },
      /** A gateway that gives up is told like a lost connection. */
      fetchErrorHandler(handled, error, isNetworkError, isWrite = true) {
        if (isNetworkError && isWrite) noted.isLost = true;
        return fetchErrorHandler?.(handled, error, isNetworkError || isGivenUp, isWrite);
      },
      isAbandoned: () => waiting.signal.aborted,
    } satisfies FailureHooks,
    noteReason: <Data>(result: Result<Data>): Result<Data> =>
      result.isSuccess ? result : { ...noted, ...result },
    /** `end` is null if the session ends before. Somebody may also have signed in meanwhile. */
    tellLater(end: Promise<Result<unknown> | null>): void {
      waiting.abort();
      const token = getToken();
      void end.then((result) => {
        // A refused token has its own message, and closes the page by itself.
        if (result && !isTokenRefused && token === getToken()) tellLateResult(result);
      });
    },
  };
}
