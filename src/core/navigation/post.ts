import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { getPreviousPageNameFromRoutes, getRootStateByRoot, returnTo } from './navigation';
import type { AnyRoute } from './params';

/** Under which a screen hands its result to another one. */
type PostName = 'post' | 'ReturnData' | 'componentConfig' | 'device';

/** For pickers: goes back to the screen below, or to `target`, and hands it the result. */
export function returnPost(result: object, target?: AnyRoute, name: PostName = 'post'): void {
  const route = target ?? getPreviousPageNameFromRoutes(getRootStateByRoot());
  if (route) returnTo(route, { [name]: result });
}

/** For the screen that opened a picker: runs once for each result, also when the same is picked again. */
export function usePost<Result extends object>(
  onResult: (result: Result) => void,
  name: PostName = 'post',
): void {
  const navigation = useNavigation();
  const result = (useRoute().params as Partial<Record<PostName, Result>> | undefined)?.[name];
  const latest = useRef(onResult);
  latest.current = onResult;
  useEffect(() => {
    if (!result) return;
    navigation.setParams({ [name]: undefined } as never);
    latest.current(result);
  }, [navigation, result, name]);
}
