import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import type { RouteName } from '@/config/routes';
import { type AnyRoute, type ParamsArgument, type ParamsOf, TABS } from './params';

export type State = NavigationState | PartialState<NavigationState>;
/** The part of a navigation object that is used here. Loosely typed, since route names come from tables. */
export interface Navigation {
  navigate(name: string, params?: object, options?: { merge?: boolean; pop?: boolean }): void;
}

export const navigationRef = createNavigationContainerRef<ParamListBase>();
export const currentRouteNameRef: { current: string } = { current: '' };
export const previousRouteNameRef: { current: string } = { current: '' };

const isTab = (name: AnyRoute): boolean => TABS.some((tab) => tab === name);

/**
 * Returns to the topmost route of that name and merges the parameters into its own, or opens a new one. All tabs
 * together are one route of the stack.
 */
function go(navigation: Navigation | null | undefined, name: AnyRoute, params: object = {}): void {
  if (!navigation) return;
  if (isTab(name))
    navigation.navigate('TabbarNavigator', { screen: name, params, merge: true }, { pop: true });
  else navigation.navigate(name, params, { merge: true, pop: true });
}

export const navigateByMerge = <Name extends AnyRoute>(
  navigation: Navigation | null | undefined,
  name: Name,
  ...[params]: ParamsArgument<Name>
): void => go(navigation, name, params);

/** Runs at once, or as soon as the navigation is ready. */
export function whenNavigationReady(run: () => void): void {
  if (navigationRef.isReady()) {
    run();
    return;
  }
  const stop = navigationRef.addListener('ready', () => {
    stop();
    run();
  });
}

const rootNavigation = (): Navigation | null =>
  navigationRef.isReady() ? (navigationRef as unknown as Navigation) : null;

export const navigateByRoot = <Name extends AnyRoute>(name: Name, ...[params]: ParamsArgument<Name>): void =>
  go(rootNavigation(), name, params);

/** The handler of a control that opens a screen. */
export const wayTo =
  <Name extends AnyRoute>(name: Name, ...params: ParamsArgument<Name>) =>
  () =>
    navigateByRoot(name, ...params);

/** A picker used by many screens learns its target at run time, so the parameters cannot be checked here. */
type ResultsFor<Name extends AnyRoute> = AnyRoute extends Name ? object : Partial<ParamsOf<Name>>;

/** Returns to an open screen and adds results to its parameters. */
export const returnTo = <Name extends AnyRoute>(name: Name, results?: ResultsFor<Name>): void =>
  go(rootNavigation(), name, results);

/** Changes parameters of an open screen, wherever people are. */
export function changeParams<Name extends AnyRoute>(name: Name, params: Partial<ParamsOf<Name>>): void {
  const route = getRootStateByRoot()?.routes.find((each) => each.name === name);
  if (route) navigationRef.dispatch({ ...CommonActions.setParams(params as object), source: route.key });
}

export const getRootStateByRoot = (): State | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;

/** Name of the visible screen; within the tabs, the name of the tab. */
export function getActiveRouteName(state: State | undefined): string | undefined {
  const route = state?.routes[state.index ?? 0];
  return route?.state ? getActiveRouteName(route.state as State) : route?.name;
}

/** Returns the key of the visible screen. All tabs share one, and each opening of a screen has a new one. */
export function getFrontPage(): string | undefined {
  const state = getRootStateByRoot();
  return state?.routes[state.index ?? 0]?.key;
}
export const watchFrontPage = (listener: () => void): (() => void) =>
  navigationRef.addListener('state', listener);

// ---- Changes of a whole stack. A screen dispatches them to its own navigation ----

/** Replaces the stack. The last route becomes the visible one. */
export const resetTo = (state: State, routes: object[]) =>
  CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState);

/** Keeps the stack up to the first route named `targetName`, if there is one, and puts a fresh `name` on top of it. */
export const popToAndPushAction =
  <Name extends RouteName>(targetName: RouteName, name: Name, ...[params]: ParamsArgument<Name>) =>
  (state: State) => {
    const target = state.routes.findIndex((route) => route.name === targetName);
    return target < 0
      ? CommonActions.reset(state as NavigationState)
      : resetTo(state, [...state.routes.slice(0, target + 1), { name, params }]);
  };

/** All sign-ins and sign-outs go through here, with "Root" as the target. */
export function popToAndPushActionByRoot<Name extends RouteName>(
  targetName: RouteName,
  name: Name,
  ...params: ParamsArgument<Name>
): void {
  // If passed a function, the container would call it with the state of the focused tab.
  const state = getRootStateByRoot();
  if (state) navigationRef.dispatch(popToAndPushAction(targetName, name, ...params)(state));
}

export function goBackByRoot(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Name of the screen below the visible one, which receives the result of a picker. */
export function getPreviousPageNameFromRoutes(state: State | undefined): AnyRoute | '' {
  const index = (state?.index ?? 0) - 1;
  return ((state && getActiveRouteName({ ...state, index } as State)) as AnyRoute | undefined) ?? '';
}
