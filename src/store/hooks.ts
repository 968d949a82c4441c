import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  type Answer,
  type Ask,
  failure,
  type Hooks,
  type Payload,
  type RequestType,
  type Result,
} from './effects';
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

const send = <Type extends RequestType, Dropped>(
  dispatch: AppDispatch,
  type: Type,
  asked: Asked<Type>,
  whenDropped: Dropped,
  asker?: object,
): Promise<Result<Answer<Type>> | Dropped> =>
  new Promise((resolve) => {
    const hooks: Hooks<Answer<Type>> = { asker, callback: resolve, onDropped: () => resolve(whenDropped) };
    dispatch({ type, payload: { ...asked, ...hooks } } as never);
  });

/** Sends a request that belongs to no page. It always ends with its answer. */
export const request = <Type extends RequestType>(
  dispatch: AppDispatch,
  type: Type,
  asked: Asked<Type>,
): Promise<Result<Answer<Type>>> => send(dispatch, type, asked, failure());

/**
 * Sends requests for a page about one subject: a house, a device, a day, a filter. Each request ends exactly
 * once: with the answer, or with null if the page has closed, has repeated the request, or shows another
 * subject by now.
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
      const result = await send(dispatch, type, asked, null, asker);
      return asker.current === asking && asking.isHere ? result : null;
    },
    [dispatch],
  );
}
/** The function that `useAsk` returns. Pass it to routines with several steps, so that they end with the page. */
export type Asker = ReturnType<typeof useAsk>;
