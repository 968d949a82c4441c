import { EffectActions } from '../../config/EffectActions';
import { silent } from '../../net/client';
import { useAppDispatch, useAsk } from '../../store/hooks';
import type { LoginUser } from './model';
import { updateUser } from './slice';

/**
 * Puts a change that the service has taken into the store, and then the service's own record of the user.
 * Should that not come, the change is saved all the same.
 */
export function useSavedUser() {
  const dispatch = useAppDispatch();
  const ask = useAsk();
  return async (change: Partial<LoginUser>): Promise<void> => {
    dispatch((_, getState) => dispatch(updateUser({ ...getState().user, ...change })));
    const answer = await ask(EffectActions.REQUEST_LOGIN_USER_INFO, { isShowLoading: true, ...silent });
    if (answer?.isSuccess) dispatch(updateUser(answer.data));
  };
}
