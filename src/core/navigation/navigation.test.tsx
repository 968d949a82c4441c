import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import {
  getActiveRouteName,
  getPreviousPageNameFromRoutes,
  getRootStateByRoot,
  goBackByRoot,
  navigateByRoot,
  navigationRef,
  popToAndPushActionByRoot,
  returnTo,
  whenNavigationReady,
} from './navigation';
import {
  insertBeforeLastAction,
  parseNeedPopPageNumberByName,
  resetCurrentStackAction,
  setParamsByRoot,
} from './navigation.unused';

const Stack = createNativeStackNavigator();
const Tabs = createNativeStackNavigator();
const NAMES = ['Root', 'LoginPage', 'TabbarNavigator', 'WebviewPage', 'InputSnPage'] as const;
const mounted: string[] = [];

function Page({ route }: { route: { name: string; params?: object } }) {
  useEffect(() => void mounted.push(route.name), [route.name]);
  return <Text>{JSON.stringify(route.params ?? {})}</Text>;
}

/** Has its own state, like the tabs. */
const Shell = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Page as never} />
    <Tabs.Screen name="Device" component={Page as never} />
  </Tabs.Navigator>
);

const stack = () => getRootStateByRoot()?.routes.map(({ name, params }) => (params ? [name, params] : name));

const waiting = jest.fn();
whenNavigationReady(waiting);

beforeEach(() => {
  mounted.length = 0;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        {NAMES.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={name === 'TabbarNavigator' ? Shell : (Page as never)}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('actions that need screens wait for them, and run once', () => {
  expect(waiting).toHaveBeenCalledTimes(1);
  act(() => navigateByRoot('InputSnPage'));
  whenNavigationReady(waiting);
  expect(waiting).toHaveBeenCalledTimes(2);
});

test('going to a route on the stack returns to it, keeps its screen and merges the parameters', () => {
  act(() => navigateByRoot('WebviewPage', { url: 'https://a.b', title: 'old' }));
  act(() => navigateByRoot('InputSnPage'));
  act(() => returnTo('WebviewPage', { title: 'new' }));
  expect(stack()).toEqual(['Root', ['WebviewPage', { url: 'https://a.b', title: 'new' }]]);
  expect(mounted.filter((name) => name === 'WebviewPage')).toHaveLength(1);
});

test('a tab is found from any screen above it', () => {
  act(() => navigateByRoot('TabbarNavigator'));
  act(() => navigateByRoot('InputSnPage'));
  act(() => returnTo('Device'));
  expect(stack()).toEqual(['Root', ['TabbarNavigator', { screen: 'Device', params: {}, merge: true }]]);
});

test('a reset keeps the launch screen and opens a new one above it', () => {
  act(() => navigateByRoot('LoginPage'));
  act(() => popToAndPushActionByRoot('Root', 'LoginPage'));
  expect(stack()?.flat()[1]).toBe('LoginPage');
  expect(stack()).toHaveLength(2);
  expect(mounted).toEqual(['Root', 'LoginPage', 'LoginPage']);
  act(() => popToAndPushActionByRoot('InputSnPage', 'TabbarNavigator'));
  expect(getActiveRouteName(getRootStateByRoot())).toBe('LoginPage');
});

test('the end of a session leads from a tab to the sign-in screen', () => {
  act(() => navigateByRoot('TabbarNavigator'));
  act(() => popToAndPushActionByRoot('Root', 'LoginPage'));
  expect(stack()).toEqual(['Root', 'LoginPage']);
});

test('changes the stack below the visible screen, or all of it', () => {
  const names = () => getRootStateByRoot()?.routes.map(({ name }) => name);
  act(() => navigateByRoot('InputSnPage'));
  act(() => navigationRef.dispatch(insertBeforeLastAction('LoginPage')));
  expect(names()).toEqual(['Root', 'LoginPage', 'InputSnPage']);
  expect(mounted.filter((name) => name === 'InputSnPage')).toHaveLength(1);
  act(() => setParamsByRoot({ title: 'new' }));
  expect(stack()?.at(-1)).toEqual(['InputSnPage', { title: 'new' }]);
  act(goBackByRoot);
  expect(names()).toEqual(['Root', 'LoginPage']);
  act(() => navigationRef.dispatch(resetCurrentStackAction('TabbarNavigator')));
  act(goBackByRoot);
  expect(names()).toEqual(['TabbarNavigator']);
});

test('readers of a state', () => {
  const state = { index: 4, routes: ['A', 'B', 'C', 'D', 'E'].map((name) => ({ name })) };
  expect(['B', 'E', 'X'].map((name) => parseNeedPopPageNumberByName(state, name))).toEqual([3, 0, 0]);
  expect(getPreviousPageNameFromRoutes({ ...state, index: 2 })).toBe('B');
  expect(getPreviousPageNameFromRoutes({ ...state, index: 0 })).toBe('');
  const tabs = {
    index: 0,
    routes: [{ name: 'Tabs', state: { index: 1, routes: [{ name: 'Home' }, { name: 'Menu' }] } }],
  };
  expect(getActiveRouteName(tabs)).toBe('Menu');
});
