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

/**
 * Asks on behalf of a page about one subject: a house, a device, a day, a filter.
 * Every question ends, exactly once: with the answer, with a failure (also when another page has asked
 * anew), or with null when the page has gone or asks about another subject by now.
 */
export function useAsk(subject?: string | number | null) {
  const request = useRequest();
  const current = useRef<{ subject: typeof subject } | null>({ subject });
  if (current.current?.subject !== subject) current.current = { subject };
  useEffect(() => {
    current.current ??= { subject };
    return () => {
      current.current = null;
    };
  }, [subject]);

  return useCallback(
    <Type extends RequestType>(type: Type, asked: Asked<Type>): Promise<Result<Answer<Type>> | null> => {
      const asker = current.current;
      return new Promise((resolve) => {
        const end = (result: Result<Answer<Type>>) => resolve(current.current === asker ? result : null);
        const hooks: Hooks<Answer<Type>> = { callback: end, onDropped: () => end({ isSuccess: false }) };
        request(type, Object.assign({}, asked, hooks) as Payload<Type>);
      });
    },
    [request],
  );
}
