import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSession } from '@/core/session';
import type { Answer, Ask, Hooks, Payload, RequestType, Result } from './effects';
import type { AppDispatch, RootState } from './state';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/** Sends a request without waiting for it; the answer comes through `callback`. */
export function useRequest() {
  const dispatch = useAppDispatch();
  const asker = useRef({}).current;
  return useCallback(
    <Type extends RequestType>(type: Type, payload: Payload<Type>): void => {
      dispatch({ type, payload: { asker, ...payload } } as never);
    },
    [dispatch, asker],
  );
}

export type Asked<Type extends RequestType> = Ask<Type> & Pick<Hooks<Answer<Type>>, 'isShowLoading'>;

const send = (dispatch: AppDispatch, type: RequestType, payload: object) =>
  dispatch({ type, payload } as never);

/**
 * Sends requests for work that belongs to no page. All belong to the session in which the work began: once that has
 * ended, nothing more is sent, and the work stays where it is. They show no loading indicator; see `wait`.
 */
export function createAsker(dispatch: AppDispatch) {
  const session = getSession();
  return <Type extends RequestType>(type: Type, asked: Asked<Type>): Promise<Result<Answer<Type>>> =>
    new Promise((callback) => {
      if (!session.aborted) send(dispatch, type, { ...asked, callback, isShowLoading: false });
    });
}
/** Sends a single request that belongs to no page. */
export const request = <Type extends RequestType>(
  dispatch: AppDispatch,
  type: Type,
  asked: Asked<Type>,
): Promise<Result<Answer<Type>>> => createAsker(dispatch)(type, asked);

/**
 * Sends requests for a page about one subject: a house, a device, a day, a filter. Each request ends exactly
 * once: with the answer, or with null if nobody needs it any more. The page has then closed, has repeated the
 * request, or shows another subject; or people have stopped waiting for it.
 */
export function useAsk(subject?: string | number | null) {
  const dispatch = useAppDispatch();
  const asker = useRef({ subject, isHere: true });
  if (asker.current.subject !== subject) asker.current = { ...asker.current, subject };
  useEffect(() => {
    asker.current.isHere = true;
    return () => {
      asker.current = { ...asker.current, isHere: false };
    };
  }, []);

  return useCallback(
    async <Type extends RequestType>(
      type: Type,
      asked: Asked<Type>,
    ): Promise<Result<Answer<Type>> | null> => {
      const asking = asker.current;
      if (!asking.isHere) return null;
      const result = await new Promise<Result<Answer<Type>> | null>((callback) => {
        const onDropped = () => callback(null);
        send(dispatch, type, { ...asked, asker, callback, onDropped });
      });
      return asker.current === asking && asking.isHere ? result : null;
    },
    [dispatch],
  );
}
/** The function that `useAsk` returns. Pass it to routines with several steps, so that they end with the page. */
export type Asker = ReturnType<typeof useAsk>;
