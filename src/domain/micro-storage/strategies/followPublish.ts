import { DialogHelper } from '../../../core/dialogs';
import { parserAllErrorCode } from '../../../net/firmwareCodes';
import type { FailureHooks, Result } from '../../../store/effects';
import { useAppDispatch } from '../../../store/hooks';
import { orderSent } from '../../device/orders/followOrder';
import type { StrategyPublishAnswer } from './api';

type Send<Data> = (hooks: Required<Pick<FailureHooks, 'errorHandler'>>) => Promise<Result<Data> | null>;

/** Covers the page while the service is asked about a unit's settings; people are told why it failed. */
export async function followSetting<Data>(
  send: Send<Data>,
  isDone: (answer: Result<Data>) => boolean,
): Promise<Result<Data> | null> {
  let refusal: { status: number; tips: string } | undefined;
  DialogHelper.showSetLoading();
  const answer = await send({
    errorHandler(status, code) {
      refusal = { status, tips: parserAllErrorCode(code) };
      // The end of a session is not this page's to tell.
      return status !== 401;
    },
  });
  if (!answer || isDone(answer) || refusal?.status === 401) DialogHelper.hideSet();
  else DialogHelper.showSetFailed({ tips: refusal?.tips });
  return answer;
}

const isPublished = (answer: Result<StrategyPublishAnswer> | null): boolean =>
  Boolean(answer?.isSuccess && answer.data.recordId);

/** True once the service has a record of a saved and published strategy: the unit takes it over later. */
export const followPublish = async (publish: Send<StrategyPublishAnswer>): Promise<boolean> =>
  isPublished(await followSetting(publish, isPublished));

export function usePublish(): typeof followPublish {
  const dispatch = useAppDispatch();
  return async (publish) => {
    const isOnItsWay = await followPublish(publish);
    if (isOnItsWay) dispatch(orderSent());
    return isOnItsWay;
  };
}
