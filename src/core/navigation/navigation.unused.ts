import { CommonActions } from '@react-navigation/native';
import type { RouteName } from '@/config/routes';
import { navigationRef, resetTo, type State } from './navigation';
import type { ParamsArgument } from './params';

/** Changes parameters of the visible screen. */
export function setParamsByRoot(params: object): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.setParams(params));
}

/** Inserts a route below the visible one, so that going back leads there. */
export const insertBeforeLastAction =
  <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  (state: State) =>
    resetTo(state, [...state.routes.slice(0, -1), { name, params }, ...state.routes.slice(-1)]);

export const resetCurrentStackAction =
  <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  (state: State) =>
    resetTo(state, [{ name, params }]);

/** Returns the number of routes above the lowest route of that name. 0 if it is in front or missing. */
export function parseNeedPopPageNumberByName(state: State | undefined, name: string): number {
  const position = state?.routes.findIndex((route) => route.name === name) ?? -1;
  return position < 0 ? 0 : Math.max(0, (state?.index ?? 0) - position);
}
