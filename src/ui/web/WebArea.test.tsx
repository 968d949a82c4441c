import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { i18nt } from '@/core/i18n';
import { setGlobalApi } from '@/core/settings';
import { WebArea } from './WebArea';

jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (run: () => void) => jest.requireActual('react').useEffect(run, [run]),
}));
let mockViews = 0;
let mockView: WebViewProps & { number: number };
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps) {
    const [number] = jest.requireActual('react').useState(() => ++mockViews);
    mockView = { ...props, number };
    return null;
  },
}));

const uri = 'https://pages.example';
const tell = (event: 'onLoadStart' | 'onLoadEnd', loading: boolean) =>
  act(() => mockView[event]?.({ nativeEvent: { url: uri, loading } } as never));
const isLoading = () => screen.queryByText(i18nt('webviewpage_1')) !== null;
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  setGlobalApi({} as never);
  render(<WebArea source={{ uri }} />);
});

test('a page that never answers has failed, and can be loaded again', () => {
  wait(29_000);
  expect(isLoading()).toBe(true);
  wait(1000);
  fireEvent.press(screen.getByText(i18nt('reload')));
  expect(isLoading()).toBe(true);
});

test('a page on a slow line is not given up while more of it comes', () => {
  wait(29_000);
  act(() => mockView.onLoadProgress?.({} as never));
  wait(29_000);
  expect(isLoading()).toBe(true);
  wait(1000);
  expect(screen.getByText(i18nt('reload'))).toBeTruthy();
});

test("a gateway's error page is no page, even if it has loaded at once", () => {
  const nativeEvent = { url: uri, statusCode: 502 };
  act(() => {
    mockView.onHttpError?.({ nativeEvent } as never);
    mockView.onLoadEnd?.({ nativeEvent } as never);
  });
  expect(isLoading()).toBe(false);
  // It is loaded again without anybody's help.
  wait(7000);
  expect(isLoading()).toBe(true);
});

test.each([
  ['android', 'onRenderProcessGone'],
  ['ios', 'onContentProcessDidTerminate'],
] as const)('a page whose memory was taken on %s loads in a new view', (system, event) => {
  jest.replaceProperty(Platform, 'OS', system);
  tell('onLoadEnd', false);
  const { number } = mockView;
  act(() => mockView[event]?.({} as never));
  expect([mockView.number, isLoading()]).toEqual([number + 1, true]);
  wait(30_000);
  expect(screen.getByText(i18nt('reload'))).toBeTruthy();
});

test('a page that is too heavy for the phone does not load for ever', () => {
  act(() => mockView.onContentProcessDidTerminate?.({} as never));
  wait(2000);
  act(() => mockView.onContentProcessDidTerminate?.({} as never));
  expect(screen.getByText(i18nt('reload'))).toBeTruthy();
});

test('a page on Android that changes its own address has not begun to load', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  tell('onLoadEnd', false);
  tell('onLoadStart', false);
  expect(isLoading()).toBe(false);
  tell('onLoadStart', true);
  expect(isLoading()).toBe(true);
});
