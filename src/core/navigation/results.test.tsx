import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { getRootStateByRoot, navigateByRoot, navigationRef } from './navigation';
import { returnResult, useResult } from './results';

declare module './results' {
  interface RouteResults {
    test: { code: string };
  }
}

const Stack = createNativeStackNavigator();
const results: unknown[] = [];

function Form() {
  useResult('test', (result) => results.push(result));
  return null;
}
const Picker = () => null;

test('a form receives each choice once, even if the same one is picked again', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="InputSnPage" component={Form} />
        <Stack.Screen name="CountryListPage" component={Picker} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const germany = { code: 'DE' };
  for (let count = 1; count <= 2; count++) {
    act(() => navigateByRoot('CountryListPage'));
    act(() => returnResult('test', germany));
    expect(getRootStateByRoot()?.routes).toHaveLength(1);
    expect(results).toEqual(Array(count).fill(germany));
  }
});
