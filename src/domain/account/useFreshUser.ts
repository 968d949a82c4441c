import { useCallback, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useOnShow } from '@/core/useOnShow';
import { silent, withNetworkAlert } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { renameLogin } from './session/loginMemory';
import { updateUser } from './slice';

/** The signed-in user, for pages that show them. Another phone or a late answer may have changed their data. */
export function useFreshUser() {
  const dispatch = useAppDispatch();
  const ask = useAsk();
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const load = useCallback(
    async (byItself: boolean) => {
      const hooks = byItself ? silent : withNetworkAlert;
      const answer = await ask(EffectActions.REQUEST_LOGIN_USER_INFO, hooks);
      if (!answer) return;
      setFailedAt(answer.isSuccess ? null : Date.now());
      if (!answer.isSuccess) return;
      dispatch(updateUser(answer.data));
      await renameLogin(answer.data);
    },
    [ask, dispatch],
  );
  useOnShow(load);
  useRetry(failedAt, load);
  return useAppSelector(({ user }) => user);
}
