import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { StorageKeys } from '@/config/StorageKeys';
import * as environment from '@/core/environment';
import { nativeApp } from '@/core/native/nativeApp';
import { StorageUtil } from '@/core/storage';
import * as textSize from '@/core/textSize';
import { saveTokenToStorageAndGlobal } from '@/core/tokens';
import { App } from './App';
import { recordError } from './errorHandler';
import { Router } from './navigation/Router';
import { startEarly } from './startUp';

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-splash-screen', () => ({ hide() {} }));
jest.mock('./navigation/Router', () => ({ Router: jest.fn() }));
const mockRestart = jest.fn();
jest.mock('@/core/phone/restart', () => ({ restartApp: () => mockRestart() }));
const mockCrash = jest.fn();
jest.mock('@/core/analytics', () => ({ addAppCrashInfo: (record: object) => mockCrash(record) }));

beforeEach(() => {
  mockCrash.mockClear();
  jest.mocked(Router).mockImplementation(() => <Text>screens</Text>);
  jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue('demo');
});
afterEach(() => jest.restoreAllMocks());

test('opens the screens whatever steps of the start fail, and records each failure', async () => {
  const fail = async () => {
    throw new Error('no storage');
  };
  jest.spyOn(environment, 'checkDebugEnable').mockImplementation(fail);
  jest.spyOn(textSize, 'getFontStandardTypeByLocal').mockImplementation(fail);
  render(<App />);
  await screen.findByText('screens');
  const recorded = mockCrash.mock.calls.map(([{ message, isFatal }]) => [message, isFatal]);
  expect(recorded).toEqual(Array(2).fill(['no storage', false]));
});

test('a new window starts with the current session, not with that of the first window', async () => {
  jest.mocked(Router).mockImplementation(({ firstPage }) => <Text>{firstPage}</Text>);
  await StorageUtil.saveDataAsync(StorageKeys.DATA_CENTER_KEY, 'FOREIGN_1');
  startEarly();
  const window = render(<App />);
  await screen.findByText('LoginPage');
  await saveTokenToStorageAndGlobal({ accessToken: 'a', tokenType: 'bearer' });
  window.unmount();
  render(<App />);
  await screen.findByText('TabbarNavigator');
});

test.each([
  [
    'a release without an address',
    () => jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue(''),
    /EXPO_PUBLIC_API_PRODUCT_CHINA/,
  ],
  [
    'a screen that cannot be drawn',
    () => {
      jest.spyOn(console, 'error').mockImplementation(() => {});
      jest.mocked(Router).mockImplementation(() => {
        throw new Error('broken');
      });
    },
    /broken/,
  ],
  ['a fatal error anywhere else', () => setTimeout(() => recordError(new Error('lost'), true), 200), /lost/],
])('%s says so and offers to start again', async (_name, prepare, message) => {
  prepare();
  render(<App />);
  await screen.findByText(message);
  fireEvent.press(screen.getByRole('button'));
  expect(mockRestart).toHaveBeenCalled();
  expect(mockCrash).toHaveBeenLastCalledWith(expect.objectContaining({ isFatal: true }));
});
