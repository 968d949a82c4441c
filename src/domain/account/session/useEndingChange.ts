import { useNavigation } from '@react-navigation/native';
import { getToken } from '@/core/settings';
import { isLeftToPage } from '@/net/client';
import type { Failure, FailureHooks, Result } from '@/store/effects';
import { tellFailure } from '@/store/finish';
import { tellLateResult, whileWaiting } from '@/store/lateWrites';
import { inTurn } from '@/store/turns';
import { wait } from '@/store/waits';
import { getSessionEnd, type SessionEnd, saveSessionEnd } from './loginMemory';
import { checkHasEnded, checkIsRefused } from './signOut';

interface EndingChange {
  end: SessionEnd;
  hooks: FailureHooks;
  send(hooks: FailureHooks): Promise<Result<unknown>>;
  /** `isLate`: people may have entered something else since they sent what has been accepted. */
  onDone(isLate: boolean): unknown;
}

/**
 * Sends a change that ends the session or uses up the verification code: a new password, or the end of the account. The
 * first one that the service accepts counts, so none is sent before it is known what has become of the former one.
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
    const isNoted = (await getSessionEnd()) !== null;
    // Once this change is noted, a session that somebody else has ended would be taken for people's own work.
    const hasEnded = isNoted
      ? await checkHasEnded()
      : token !== null && (await checkIsRefused({ isTold: true }));
    if (hasEnded) return isNoted ? onDone(true) : undefined;
    if (hasEnded === null) return tell({ isSuccess: false });
    // People may have given up meanwhile, or signed in.
    if (getToken() !== token) return;
    if (waiting.aborted) return tell({ isSuccess: false });

    await saveSessionEnd(end);
    const told = whileWaiting(waiting, hooks);
    let isRefused = false;
    let isTold = false;
    const answer = await send({
      errorHandler(status, code) {
        isRefused = !isLeftToPage(status);
        isTold = !waiting.aborted;
        return told.errorHandler?.(status, code);
      },
      fetchErrorHandler: () => true,
    });
    // A refused token has a message of its own: browsers repeat a request whose connection is cut, and the first one has
    // then ended the session. Or somebody has signed in after leaving a recovery.
    if (isRefused || getToken() !== token) return;

    const isLost = !answer.isSuccess && answer.isLost;
    const isDone = isLost ? await checkHasEnded() : answer.isSuccess;
    if (isDone) return onDone(waiting.aborted);
    if (isDone === false) await saveSessionEnd();
    if (isLost || !isTold) return tell({ ...answer, isSuccess: false, isLost: isDone === null });
  };

  return (asked: EndingChange) => wait((waiting) => inTurn('endingChange', () => change(asked, waiting)));
}
