import { CommonActions, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { HudUtil } from '@/core/hud';
import {
  getActiveRouteName,
  getRootStateByRoot,
  navigateByRoot,
  navigationRef,
} from '@/core/navigation/navigation';
import { failure, type Result, success } from '@/store/effects';
import { wait } from '@/store/waits';
import { useLeaveGuard } from './useLeaveGuard';

const Stack = createNativeStackNavigator();
const ask = jest.fn();
let unsaved: unknown;

const Home = () => null;
function Form() {
  useLeaveGuard(unsaved, ask);
  return null;
}
const openForm = (input: unknown) => {
  unsaved = input;
  ask.mockClear();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="DisplaySettingPage" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigateByRoot('DisplaySettingPage'));
};
const shown = () => getActiveRouteName(getRootStateByRoot());

test.each([
  ['the back button and the back key', CommonActions.goBack()],
  ['a swipe', StackActions.pop()],
])('%s ask once something is unsaved, and leave only then', (_name, way) => {
  openForm(true);
  act(() => navigationRef.dispatch(way));
  expect([shown(), ask.mock.calls.length]).toEqual(['DisplaySettingPage', 1]);
  act(() => ask.mock.calls[0][0]());
  expect(shown()).toBe('Home');

  openForm(false);
  act(() => navigationRef.dispatch(way));
  expect([shown(), ask.mock.calls.length]).toEqual(['Home', 0]);
});

type End = (result: Result<null>) => void;
const change = () => {
  unsaved = {};
  act(() => navigationRef.dispatch(CommonActions.setParams({})));
};
test.each([
  [0, 'goes on', () => {}],
  [0, 'has gone through', (end: End) => end(success(null))],
  [1, 'has failed', (end: End) => end(failure())],
  [1, 'goes on without a later change', change],
  [1, 'was only a check', (end: End) => end(success(null)), false],
])('asks %i times if a save that nobody waits for %s', async (questions, _name, go, isSave = true) => {
  openForm({});
  let stopWaiting = () => {};
  jest.spyOn(HudUtil, 'startLoading').mockImplementation((onStop) => {
    stopWaiting = onStop!;
  });
  let end: End = () => {};
  const saved = new Promise<Result<null>>((resolve) => {
    end = resolve;
  });
  const waiting = wait(() => saved, { isSave });
  stopWaiting();
  await waiting;
  await act(async () => go(end));
  act(() => navigationRef.dispatch(CommonActions.goBack()));
  expect(ask).toHaveBeenCalledTimes(questions);
});

test('does not ask when the session ends', () => {
  openForm(true);
  act(() => navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Home' }] })));
  expect([shown(), ask.mock.calls.length]).toEqual(['Home', 0]);
});
