import { runInNewContext } from 'node:vm';
import { NavigationContainer } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { i18nt } from '@/core/i18n';
import { setGlobalApi, setGlobalToken } from '@/core/settings';
import { DynamicElectricityPage } from './DynamicElectricityPage';

interface ViewEvents {
  onLoadEnd?(event: object): void;
  onHttpError?(event: object): void;
  onMessage?(event: object): void;
  onNavigationStateChange?(state: object): void;
  onRenderProcessGone?(event: object): void;
}
const mockView: ViewEvents & { injectJavaScript: jest.Mock } = { injectJavaScript: jest.fn() };
jest.mock('react-native-webview', () => ({
  WebView({ ref, ...events }: ViewEvents & { ref: { current: unknown } }) {
    ref.current = Object.assign(mockView, events);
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

async function openPage(service: string) {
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
}

test('all other pages have a way back', async () => {
  await openPage('https://cloud.example');
  const nativeEvent = { url: 'https://cloud.example/sub-price/mobile' };
  expect(screen.getByTestId('back')).toBeTruthy();
  const showOwnWayBack = () => {
    act(() => mockView.onMessage?.({ nativeEvent: { ...nativeEvent, data: 'ready' } }));
    expect(screen.queryByTestId('back')).toBeNull();
  };
  showOwnWayBack();
  act(() => mockView.onRenderProcessGone?.({}));
  expect(screen.getByTestId('back')).toBeTruthy();
  showOwnWayBack();
  act(() => mockView.onNavigationStateChange?.({ url: 'https://retailer.example/sign-in' }));
  expect(screen.getByTestId('back')).toBeTruthy();
  act(() => mockView.onHttpError?.({ nativeEvent: { ...nativeEvent, statusCode: 502 } }));
  expect(screen.getByText(i18nt('reload'))).toBeTruthy();
});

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
  await openPage(service);
  const received: unknown[] = [];
  for (const [script] of mockView.injectJavaScript.mock.calls)
    runInNewContext(script, {
      location: { origin: shownAtLast },
      sendDynamicElectricityToWeb: (...values: unknown[]) => received.push(...values),
    });
  expect(received).toEqual(expected);
});
