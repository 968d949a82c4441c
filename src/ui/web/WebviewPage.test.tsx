import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { setGlobalApi } from '@/core/settings';
import { WebviewPage } from './WebviewPage';

const mockView: WebViewProps & { injectJavaScript: jest.Mock } = { injectJavaScript: jest.fn() };
jest.mock('react-native-webview', () => ({
  WebView({ ref, ...events }: WebViewProps & { ref: { current: unknown } }) {
    require('react').useImperativeHandle(ref, () => Object.assign(mockView, events));
    return null;
  },
}));

const Stack = createNativeStackNavigator();

test('a page without a header has a way back until it has loaded, and if it fails', async () => {
  jest.useFakeTimers();
  setGlobalApi({} as never);
  const url = 'https://pages.example/control';
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen
          name="WebviewPage"
          component={WebviewPage}
          initialParams={{ url, headerShown: false }}
        />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const hasWayBack = async () => {
    await act(() => jest.advanceTimersByTimeAsync(200));
    return screen.queryByTestId('back') !== null;
  };
  const end = () => mockView.onLoadEnd?.({ nativeEvent: { url } } as never);
  expect(await hasWayBack()).toBe(true);
  act(end);
  expect(await hasWayBack()).toBe(false);
  // Phones take the memory of pages that nobody looks at. The page then loads again.
  act(() => mockView.onContentProcessDidTerminate?.({} as never));
  expect(await hasWayBack()).toBe(true);
  act(end);
  expect(await hasWayBack()).toBe(false);
  // Android reports an end before each failure.
  act(() => {
    end();
    mockView.onError?.({ nativeEvent: { url, code: -2 } } as never);
  });
  expect(await hasWayBack()).toBe(true);
});
