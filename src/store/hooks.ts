import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Answer, Ask, Hooks, Payload, RequestType, Result } from './effects';
import type { AppDispatch, RootState } from './state';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/** Sends a request without waiting for it; the answer comes through `callback`. */
export function useRequest() {
  const dispatch = useAppDispatch();
  return useCallback(
    <Type extends RequestType>(type: Type, payload: Payload<Type>): void => {
      dispatch({ type, payload } as never);
    },
    [dispatch],
  );
}

type Asked<Type extends RequestType> = Ask<Type> & Pick<Hooks<Answer<Type>>, 'isShowLoading'>;

/** Ends once: with the answer, or with a failure when a newer request has taken the place of this one. */
export const request = <Type extends RequestType>(
  dispatch: AppDispatch,
  type: Type,
  asked: Asked<Type>,
): Promise<Result<Answer<Type>>> =>
  new Promise((resolve) => {
    const hooks: Hooks<Answer<Type>> = { callback: resolve, onDropped: () => resolve({ isSuccess: false }) };
    dispatch({ type, payload: { ...asked, ...hooks } } as never);
  });

/**
 * Asks on behalf of a page about one subject: a house, a device, a day, a filter.
 * Every question ends, exactly once: with the answer, with a failure (also when another page has asked
 * anew), or with null when the page has gone or asks about another subject by now.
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
      const result = await request(dispatch, type, asked);
      return asker.current === asking && asking.isHere ? result : null;
    },
    [dispatch],
  );
}
/** How a page asks; what asks in several steps takes it, so that it ends with the page. */
export type Asker = ReturnType<typeof useAsk>;
