import { DialogHelper } from '../../../../core/dialogs';
import { parserAllErrorCode } from '../../../../net/firmwareCodes';
import type { FailureHooks, Result } from '../../../../store/effects';
import type { StrategyPublishAnswer } from './api';

type Publish = (
  hooks: Required<Pick<FailureHooks, 'errorHandler'>>,
) => Promise<Result<StrategyPublishAnswer> | null>;

/**
 * Covers the page while a strategy is saved and published. True once the service has a record of it: the unit
 * takes it over later. Else people have been told why not.
 */
export async function followPublish(publish: Publish): Promise<boolean> {
  let refusal: { status: number; tips: string } | undefined;
  DialogHelper.showSetLoading();
  const answer = await publish({
    errorHandler(status, code) {
      refusal = { status, tips: parserAllErrorCode(code) };
      // The end of a session is not this page's to tell.
      return status !== 401;
    },
  });
  const isPublished = Boolean(answer?.isSuccess && answer.data.recordId);
  if (!answer || isPublished || refusal?.status === 401) DialogHelper.hideSet();
  else DialogHelper.showSetFailed({ tips: refusal?.tips });
  return isPublished;
}
