import { HudUtil } from '../../../core/hud';
import { i18nt, type TextKey } from '../../../core/i18n';
import { getFrontPage } from '../../../core/navigation/navigation';
import { isLeftToPage } from '../../../net/client';
import { parseErrorCode } from '../../../net/errorCodes';
import { type Answer, type FailureHooks, type RequestType, showLoading } from '../../../store/effects';
import { type Asked, request } from '../../../store/hooks';
import type { AppDispatch } from '../../../store/state';

/** Sends one step and returns its data. `whenFailed` is the message for a failure, or a function that finds it. */
export type Send = <Type extends RequestType>(
  type: Type,
  asked: Asked<Type>,
  whenFailed: TextKey | ((failed: unknown) => TextKey),
) => Promise<Answer<Type>>;

class StepFailure extends Error {
  constructor(
    readonly step: TextKey,
    readonly reason?: string,
  ) {
    super(step);
  }
}

/**
 * Runs several requests in a row. Stops at the first failure and says which step has failed. Continues if
 * people leave the page, so that nothing is left half done. Returns true if everything succeeded and the page
 * is still open.
 */
export async function runSteps(
  dispatch: AppDispatch,
  run: (send: Send) => Promise<unknown>,
): Promise<boolean> {
  const hideLoading = showLoading();
  const page = getFrontPage();
  const send: Send = async (type, asked, whenFailed) => {
    let reason: string | undefined;
    const hooks: FailureHooks = {
      errorHandler(status, code) {
        reason = code && parseErrorCode(code);
        return isLeftToPage(status);
      },
    };
    const answer = await request(dispatch, type, { ...hooks, ...asked });
    if (!answer.isSuccess) {
      const step = typeof whenFailed === 'string' ? whenFailed : whenFailed(answer.data);
      throw new StepFailure(step, reason);
    }
    return answer.data;
  };
  const failure = await run(send).then(
    () => null,
    (error: unknown) => error,
  );
  hideLoading();
  if (!failure) return getFrontPage() === page;
  if (!(failure instanceof StepFailure)) throw failure;
  void HudUtil.tell({ title: i18nt(failure.step), message: failure.reason || i18nt('own_try_again') });
  return false;
}
