import { runInNewContext } from 'node:vm';
import { NavigationContainer } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setGlobalApi, setGlobalToken } from '../../../core/settings';
import { DynamicElectricityPage } from './DynamicElectricityPage';

const mockView: { onLoadEnd?(event: object): void; injectJavaScript: jest.Mock } = {
  injectJavaScript: jest.fn(),
};
jest.mock('react-native-webview', () => ({
  WebView({ ref, onLoadEnd }: { ref: { current: unknown }; onLoadEnd(event: object): void }) {
    ref.current = mockView;
    mockView.onLoadEnd = onLoadEnd;
    return null;
  },
}));

const store = configureStore({
  reducer: () => ({ house: { houseId: '1001' }, user: { id: 7 }, dataCenter: { key: null } }),
});

const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

test.each([
  [
    'the service gets one text',
    'https://cloud.example',
    'https://cloud.example',
    ['bearer "x", 1001, en, 7'],
  ],
  ['a site that came since gets nothing', 'https://cloud.example', 'https://retailer.example', []],
  ['nothing travels in the clear', 'http://cloud.example', 'http://cloud.example', []],
])('%s', async (_case, service, shownAtLast, expected) => {
  jest.useFakeTimers();
  mockView.injectJavaScript.mockClear();
  const address = `${service}/sub-price/mobile#/prices`;
  setGlobalApi({ hostPort: service, h5ElectricPrice: address } as never);
  setGlobalToken('bearer "x"');
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={METRICS}>
        <NavigationContainer>
          <DynamicElectricityPage />
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>,
  );
  await act(async () => {});
  await act(async () => {
    mockView.onLoadEnd?.({ nativeEvent: { url: address } });
    await jest.advanceTimersByTimeAsync(100);
  });

  const received: unknown[] = [];
  for (const [script] of mockView.injectJavaScript.mock.calls)
    runInNewContext(script, {
      location: { origin: shownAtLast },
      sendDynamicElectricityToWeb: (...values: unknown[]) => received.push(...values),
    });
  expect(received).toEqual(expected);
});
