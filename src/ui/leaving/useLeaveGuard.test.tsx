import { CommonActions, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  getActiveRouteName,
  getRootStateByRoot,
  navigateByRoot,
  navigationRef,
} from '../../core/navigation/navigation';
import { useLeaveGuard } from './useLeaveGuard';

const Stack = createNativeStackNavigator();
const ask = jest.fn();
let isUnsaved: boolean;

const Home = () => null;
function Form() {
  useLeaveGuard(isUnsaved, ask);
  return null;
}
const openForm = (unsaved: boolean) => {
  isUnsaved = unsaved;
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

test('does not ask when the session ends', () => {
  openForm(true);
  act(() => navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Home' }] })));
  expect([shown(), ask.mock.calls.length]).toEqual(['Home', 0]);
});
