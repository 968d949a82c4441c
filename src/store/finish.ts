import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { silent } from '@/net/client';
import { type Answer, type Failure, failure, type RequestType, type Result, success } from './effects';
import { type Asked, createAsker } from './hooks';
import { tellLateResult } from './lateWrites';
import type { AppDispatch } from './state';
import { wait } from './waits';

/** Sends one step and returns its data. `whenFailed` says what a failure means, or finds it in the answer. */
export type Send = <Type extends RequestType>(
  type: Type,
  asked: Asked<Type>,
  whenFailed: TextKey | ((failed: unknown) => TextKey),
) => Promise<Answer<Type>>;

/** Ends the work; `step` says what has not been done. */
export class StepFailure extends Error {
  constructor(
    readonly step: TextKey,
    readonly answer: Failure = { isSuccess: false },
  ) {
    super(step);
  }
}

/** Says what did not work, and why. A lost answer is no failure. */
export const tellFailure = (
  whenFailed: TextKey,
  { isLost, reason }: Partial<Failure> = {},
  advice = '',
): Promise<void> => {
  const [title, message] = [i18nt(whenFailed), reason || advice];
  if (isLost) return HudUtil.tell({ message: i18nt('own_answer_lost') });
  return HudUtil.tell(message ? { title, message } : { message: title });
};

/**
 * For work that only makes sense as a whole: all its steps are taken even if people leave, and its end is told
 * wherever they are. Stops at the first failure, and says which step it was. Resolves to null if nobody waits any more.
 * `tellLateSuccess` is for those who then have more to say than that it has worked.
 */
export async function finish<Data>(
  dispatch: AppDispatch,
  run: (send: Send) => Promise<Data>,
  tellLateSuccess: (end: Result<Data>) => unknown = tellLateResult,
): Promise<Result<Data> | null> {
  const ask = createAsker(dispatch);
  const done = new Set<unknown>();
  const send: Send = async (type, asked, whenFailed) => {
    const answer = await ask(type, { ...silent, ...asked });
    if (answer.isSuccess) {
      done.add(whenFailed);
      return answer.data;
    }
    throw new StepFailure(typeof whenFailed === 'string' ? whenFailed : whenFailed(answer.data), answer);
  };
  let failed: StepFailure | undefined;
  const ended: Promise<Result<Data>> = run(send).then(success, (error: unknown) => {
    if (!(error instanceof StepFailure)) throw error;
    failed = error;
    return failure(error.answer.data);
  });
  const end = await wait(() => ended, { isSave: true });
  if (!end) {
    void ended.then((late) => (failed ? tellLateResult(failed.answer, failed.step) : tellLateSuccess(late)));
    return null;
  }
  if (failed) {
    const { step, answer } = failed;
    const isPartlyDone = [...done].some((earlier) => earlier !== step);
    void tellFailure(step, answer, isPartlyDone ? i18nt('own_try_again') : '');
  }
  return end;
}
