import { DialogHelper } from '@/core/dialogs';
import { LoadingViewType } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { renewShown } from '@/core/useOnShow';
import { isLeftToPage } from '@/net/client';
import { findReason } from '@/net/firmwareCodes';
import { type FailureHooks, failure, type Result } from '@/store/effects';
import { type Asker, createAsker, useAppDispatch } from '@/store/hooks';
import { followWrite, tellLateResult } from '@/store/lateWrites';
import { inTurn } from '@/store/turns';
import { wait } from '@/store/waits';
import type { DeviceId } from '../model/records';
import { StrategyType } from './model';
import { followOrder, type TakenOrder } from './sentOrders';

const { QUICK_REFRESH } = StrategyType;

type Hooks = Required<Pick<FailureHooks, 'errorHandler'>>;

/** Covers the page while a request about a device's settings is running, and shows the reason of a failure. */
export async function withProgressDialog<Data>(
  send: (hooks: Hooks) => Promise<Result<Data> | null>,
  isDone: (answer: Result<Data>) => boolean,
  isSave = false,
): Promise<Result<Data> | null> {
  let tips = '';
  const hooks: Hooks = {
    errorHandler(status, code) {
      tips = findReason(status, code);
      return isLeftToPage(status);
    },
  };
  const answer = await wait(() => send(hooks), { type: LoadingViewType.SETTING, isSave });
  if (!answer || isDone(answer)) return answer;
  const isLost = !answer.isSuccess && answer.isLost;
  // The message asks people to look whether it has worked.
  if (isLost) renewShown();
  DialogHelper.showSetFailed({ tips: isLost ? i18nt('own_answer_lost') : tips });
  return answer;
}

type Send = (ask: Asker, hooks: Hooks) => Promise<Result<TakenOrder> | null>;

/**
 * Sends an order to a device. Resolves to true once the service has a record of it; only the quick mode may have
 * none. The device carries it out later; people are then told the result on any page, also if they have stopped
 * waiting for the service.
 */
export function useOrder(deviceId: DeviceId | null) {
  const dispatch = useAppDispatch();
  return async (send: Send): Promise<boolean> => {
    let sent: ReturnType<Send> | undefined;
    const publish = (hooks: Hooks) => {
      const write = followWrite(hooks);
      const begin = () => send(createAsker(dispatch), write.hooks);
      sent = inTurn(`order ${deviceId}`, begin).then((end) => {
        if (!end?.isSuccess) return end && write.noteReason<TakenOrder>(end);
        if (end.data.recordId === null && end.data.code !== QUICK_REFRESH.key) return failure();
        dispatch(followOrder(end.data));
        return end;
      });
      return sent;
    };
    const answer = await withProgressDialog(publish, ({ isSuccess }) => isSuccess, true);
    if (answer) return answer.isSuccess;
    void sent?.then((end) => {
      if (end && !end.isSuccess) tellLateResult(end, 'set_failed');
    });
    return false;
  };
}
