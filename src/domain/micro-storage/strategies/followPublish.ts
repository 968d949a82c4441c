import { DialogHelper } from '../../../core/dialogs';
import { isLeftToPage } from '../../../net/client';
import { parserAllErrorCode } from '../../../net/firmwareCodes';
import type { FailureHooks, Result } from '../../../store/effects';
import { useAppDispatch } from '../../../store/hooks';
import type { AppDispatch } from '../../../store/state';
import { followOrder } from '../../device/orders/sentOrders';
import type { StrategyPublishAnswer } from './api';

type Send<Data> = (hooks: Required<Pick<FailureHooks, 'errorHandler'>>) => Promise<Result<Data> | null>;

/** Covers the page while a request about a unit's settings is running, and shows the reason of a failure. */
export async function followSetting<Data>(
  send: Send<Data>,
  isDone: (answer: Result<Data>) => boolean,
): Promise<Result<Data> | null> {
  let refusal: { status: number; tips: string } | undefined;
  DialogHelper.showSetLoading();
  const answer = await send({
    errorHandler(status, code) {
      refusal = { status, tips: parserAllErrorCode(code) };
      // The client itself handles the end of a session.
      return isLeftToPage(status);
    },
  });
  if (!answer || isDone(answer) || (refusal && !isLeftToPage(refusal.status))) DialogHelper.hideSet();
  else DialogHelper.showSetFailed({ tips: refusal?.tips });
  return answer;
}

/**
 * Publishes a saved strategy. Resolves to true once the service has a record of it. The unit applies it later;
 * people are then told the result on any page.
 */
export async function followPublish(
  dispatch: AppDispatch,
  publish: Send<StrategyPublishAnswer>,
): Promise<boolean> {
  const answer = await followSetting(publish, (end) => end.isSuccess && end.data.recordId !== null);
  if (!answer?.isSuccess || answer.data.recordId === null) return false;
  dispatch(followOrder(answer.data));
  return true;
}

export function usePublish() {
  const dispatch = useAppDispatch();
  return (publish: Send<StrategyPublishAnswer>): Promise<boolean> => followPublish(dispatch, publish);
}
