import { EffectActions } from '../../../config/EffectActions';
import type { LoginUser } from '../../../domain/account/model';
import { updateUser } from '../../../domain/account/slice';
import { silent } from '../../../net/client';
import { useAppDispatch, useAsk } from '../../../store/hooks';

/** Applies a saved change to the store and then reloads the user. If that fails, the change is still saved. */
export function useSavedUser() {
  const dispatch = useAppDispatch();
  const ask = useAsk();
  return async (change: Partial<LoginUser>): Promise<void> => {
    dispatch((_, getState) => dispatch(updateUser({ ...getState().user, ...change })));
    const answer = await ask(EffectActions.REQUEST_LOGIN_USER_INFO, { isShowLoading: true, ...silent });
    if (answer?.isSuccess) dispatch(updateUser(answer.data));
  };
}
