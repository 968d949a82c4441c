import { DialogHelper } from '../../../core/dialogs';
import { failure, success } from '../../../store/effects';
import type { StrategyPublishAnswer } from './api';
import { followPublish } from './followPublish';

const recordOf = (recordId: string | null) => success({ recordId } as StrategyPublishAnswer);

/** Returns the final state of the dialog: closed, or showing a failure. */
async function publish(answer: ReturnType<typeof recordOf> | ReturnType<typeof failure>, status?: number) {
  const hideSet = jest.spyOn(DialogHelper, 'hideSet').mockImplementation();
  const showSetFailed = jest.spyOn(DialogHelper, 'showSetFailed').mockImplementation();
  jest.spyOn(DialogHelper, 'showSetLoading').mockImplementation();
  let isClaimed: unknown;
  const dispatch = jest.fn();
  const isPublished = await followPublish(dispatch, async ({ errorHandler }) => {
    if (status) isClaimed = errorHandler(status, '');
    return answer;
  });
  expect(dispatch).toHaveBeenCalledTimes(isPublished ? 1 : 0);
  const end = [hideSet.mock.calls.length && 'closed', showSetFailed.mock.calls.length && 'failed'];
  jest.restoreAllMocks();
  return { isPublished, isClaimed, dialog: end.filter(Boolean).join() };
}

test('an order counts once the service has a record of it', async () => {
  expect(await publish(recordOf('7'))).toMatchObject({ isPublished: true, dialog: 'closed' });
  expect(await publish(recordOf(null))).toMatchObject({ isPublished: false, dialog: 'failed' });
});

test('shows a refusal itself, and leaves the end of a session to the client', async () => {
  expect(await publish(failure(), 500)).toEqual({ isPublished: false, isClaimed: true, dialog: 'failed' });
  expect(await publish(failure(), 401)).toEqual({ isPublished: false, isClaimed: false, dialog: 'closed' });
});
