import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { i18nt } from '../../core/i18n';
import { setGlobalApi } from '../../core/settings';
import { WebArea } from './WebArea';

jest.mock('react-native-webview', () => ({ WebView: () => null }));
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (run: () => void) => jest.requireActual('react').useEffect(run, [run]),
}));

test('a page that never answers has failed, and can be loaded again', () => {
  jest.useFakeTimers();
  setGlobalApi({} as never);
  render(<WebArea source={{ uri: 'https://pages.example' }} />);
  act(() => void jest.advanceTimersByTime(29_000));
  expect(screen.getByText(i18nt('webviewpage_1'))).toBeTruthy();
  act(() => void jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByText(i18nt('retry')));
  expect(screen.getByText(i18nt('webviewpage_1'))).toBeTruthy();
});
