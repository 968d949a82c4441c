import type { LoginUser } from '@/domain/account/model';
import { updateUser } from '@/domain/account/slice';
import { useAppDispatch } from '@/store/hooks';

/** Shows a saved change at once. The profile then loads what the service has made of it. */
export function useSavedUser() {
  const dispatch = useAppDispatch();
  return (change: Partial<LoginUser>): void =>
    dispatch((_, getState) => void dispatch(updateUser({ ...getState().user, ...change })));
}
