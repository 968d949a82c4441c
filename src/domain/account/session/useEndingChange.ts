import { useNavigation } from '@react-navigation/native';
import { getToken } from '@/core/settings';
import { isLeftToPage } from '@/net/client';
import type { Failure, FailureHooks, Result } from '@/store/effects';
import { tellFailure } from '@/store/finish';
import { isUncertain, tellLateResult, whileWaiting } from '@/store/lateWrites';
import { inTurn } from '@/store/turns';
import { wait } from '@/store/waits';
import { getSessionEnd, type SessionEnd, saveSessionEnd } from './loginMemory';
import { checkIsRefused } from './signOut';

interface EndingChange {
  /** None for a recovery: people have no session then. */
  end?: Omit<SessionEnd, 'sentAt'>;
  hooks: FailureHooks;
  send(hooks: FailureHooks): Promise<Result<unknown>>;
  /** `isLate`: people may have entered something else since they sent what has been accepted. */
  onDone(isLate: boolean): unknown;
}

/** The service has most likely answered by then. */
const SHORT_CHECK_MS = 5000;

/**
 * Sends a change that ends the session or uses up the verification code: a new password, or the end of the account.
 *
 * Without an answer, nobody knows whether it counts: what the phone has given up may still arrive a minute later, so a
 * session that holds proves nothing. Such a change stays noted, and explains the end of the session when that comes.
 */
export function useEndingChange() {
  const navigation = useNavigation();

  const change = async (
    { end, hooks, send, onDone }: EndingChange,
    waiting: AbortSignal,
  ): Promise<unknown> => {
    // The former one has been accepted, or people have given up.
    if (!navigation.isFocused()) return;
    const tell = (failed: Failure) => {
      if (waiting.aborted) tellLateResult(failed);
      else void tellFailure('own_not_saved', failed);
    };
    const token = getToken();
    const former = await getSessionEnd();
    if (end) {
      // Once this change is noted, a session that somebody else has ended would be taken for people's own work.
      const hasEnded = await checkIsRefused(waiting);
      // People may have signed out meanwhile, or given up.
      if (hasEnded || getToken() !== token) return;
      if (hasEnded === null || waiting.aborted) return tell({ isSuccess: false, isLost: former !== null });
      await saveSessionEnd({ ...end, sentAt: Date.now() });
    }
    const told = whileWaiting(waiting, hooks);
    let isRefused = false;
    let isTold = false;
    const answer = await send({
      errorHandler(status, code) {
        isRefused = !isLeftToPage(status);
        isTold = !waiting.aborted;
        // Said below, as for every answer that got lost.
        return isUncertain(status) || told.errorHandler?.(status, code);
      },
      fetchErrorHandler: () => true,
    });
    // A refused token has a message of its own: browsers repeat a request whose connection is cut, and the first one has
    // then ended the session. Or somebody has signed in after leaving a recovery.
    if (isRefused || getToken() !== token) return;
    if (answer.isSuccess) return onDone(waiting.aborted);
    if (!answer.isLost) {
      if (end) await saveSessionEnd(former);
      return isTold || tell(answer);
    }
    if (!waiting.aborted && (await checkIsRefused(waiting, SHORT_CHECK_MS))) return;
    tell(answer);
  };

  return (asked: EndingChange) => wait((waiting) => inTurn('endingChange', () => change(asked, waiting)));
}
