import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigateByRoot, navigationRef } from '@/core/navigation/navigation';
import { changeDraft, getDraft, useDraftEnd } from './draft';

const Stack = createNativeStackNavigator();
function Wizard() {
  useDraftEnd();
  return null;
}
const openWindow = (initialState?: ReturnType<typeof navigationRef.getRootState>) =>
  render(
    <NavigationContainer ref={navigationRef} initialState={initialState}>
      <Stack.Navigator>
        <Stack.Screen name="Root">{() => null}</Stack.Screen>
        <Stack.Screen name="AddHousePage" component={Wizard} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

test('the draft of a house outlives the window, but not the wizard', () => {
  const { unmount } = openWindow();
  act(() => navigateByRoot('AddHousePage', { isFromRegister: false }));
  changeDraft({ name: 'Lindenhof' });
  const stack = navigationRef.getRootState();
  unmount();
  openWindow(stack);
  expect(getDraft().name).toBe('Lindenhof');
  act(() => navigationRef.goBack());
  expect(getDraft().name).toBe('');
});
