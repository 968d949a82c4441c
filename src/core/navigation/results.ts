import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { getPreviousPageNameFromRoutes, getRootStateByRoot, returnTo } from './navigation';
import type { AnyRoute } from './params';

/** Results that pickers return, by name. The file of each picker adds its row, as for `RouteParams`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouteResults {}
type ResultName = keyof RouteResults;

/** The route parameters that carry a result. */
export const toResultParams = <Name extends ResultName>(name: Name, value: RouteResults[Name]) => ({
  result: { name, value },
});

/** For pickers: returns to the screen below, or to `target`, with the result. */
export function returnResult<Name extends ResultName>(
  name: Name,
  value: RouteResults[Name],
  target?: AnyRoute,
): void {
  const route = target ?? getPreviousPageNameFromRoutes(getRootStateByRoot());
  if (route) returnTo(route, toResultParams(name, value) as object);
}

/** For the screen that opened a picker: runs once for each result, even if the same value is picked again. */
export function useResult<Name extends ResultName>(
  name: Name,
  onResult: (value: RouteResults[Name]) => void,
): void {
  const navigation = useNavigation();
  const params = useRoute().params as Partial<ReturnType<typeof toResultParams<Name>>> | undefined;
  const result = params?.result?.name === name ? params.result : undefined;
  const latest = useRef(onResult);
  latest.current = onResult;
  useEffect(() => {
    if (!result) return;
    navigation.setParams({ result: undefined } as never);
    latest.current(result.value);
  }, [navigation, result]);
}
