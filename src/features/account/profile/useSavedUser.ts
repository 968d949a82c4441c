import { EffectActions } from '../../../config/EffectActions';
import type { LoginUser } from '../../../domain/account/model';
import { renameLogin } from '../../../domain/account/session/loginMemory';
import { updateUser } from '../../../domain/account/slice';
import { silent } from '../../../net/client';
import { request, useAppDispatch } from '../../../store/hooks';

let changes = 0;

/** Applies a saved change to the store, and then loads what the service has made of it. */
export function useSavedUser() {
  const dispatch = useAppDispatch();
  return (change: Partial<LoginUser>): void => {
    dispatch((_, getState) => dispatch(updateUser({ ...getState().user, ...change })));
    void renameLogin(change).catch(() => {});
    changes += 1;
    const own = changes;
    void request(dispatch, EffectActions.REQUEST_LOGIN_USER_INFO, silent).then((answer) => {
      if (answer.isSuccess && own === changes) dispatch(updateUser(answer.data));
    });
  };
}
