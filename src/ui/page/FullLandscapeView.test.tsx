import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { goBackByRoot, navigateByRoot, navigationRef } from '@/core/navigation/navigation';
import { FullLandscapeView } from './FullLandscapeView';

const mockLocks: string[] = [];
jest.mock('@/core/phone/orientation', () => ({
  lockToLandscape: async () => mockLocks.push('landscape'),
  lockToPortrait: async () => mockLocks.push('portrait'),
}));
const mockBars = new Set<object>();
jest.mock('expo-status-bar', () => ({
  StatusBar(props: object) {
    require('react').useEffect(() => {
      mockBars.add(props);
      return () => void mockBars.delete(props);
    }, []);
    return null;
  },
}));

const Stack = createNativeStackNavigator();
const Chart = () => <FullLandscapeView>{null}</FullLandscapeView>;
const Alarms = () => null;

test('a screen that opens above stands upright and has the clock', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="HorizontalChartPage" component={Chart} />
        <Stack.Screen name="DeviceAlarmMonitorPage" component={Alarms} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const look = () => [mockLocks.at(-1), mockBars.size];
  expect(look()).toEqual(['landscape', 1]);
  act(() => navigateByRoot('DeviceAlarmMonitorPage', {}));
  expect(look()).toEqual(['portrait', 0]);
  act(goBackByRoot);
  expect(look()).toEqual(['landscape', 1]);
});
