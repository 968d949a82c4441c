import { Platform } from 'react-native';
import { wrapperedLocation } from './location';

const mockPosition = { latitude: 52.52, longitude: 13.405 };
const mockFind = jest.fn();
const mockSwitchOn = jest.fn();
jest.mock('expo-location', () => ({
  Accuracy: {},
  enableNetworkProviderAsync: async () => mockSwitchOn(),
  getCurrentPositionAsync: () => mockFind(),
}));
jest.mock('expo', () => ({ requireNativeModule: () => ({ find: async () => mockPosition }) }));

test("finds the position of Android phones without Google's services, too", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  mockFind.mockRejectedValue(new Error('LocationServices.API is not available'));
  expect(await wrapperedLocation(false)).toEqual(mockPosition);
});

test.each([
  ['web', 4_000, mockPosition],
  ['web', 6_000, null],
  ['android', 4_000, mockPosition],
  ['android', 6_000, null],
])(
  '%s: there are five seconds for the position after people have answered, however late that is (%s)',
  async (system, duration, expected) => {
    jest.useFakeTimers();
    jest.replaceProperty(Platform, 'OS', system as never);
    const permission = { state: 'prompt', onchange: () => {} };
    Object.assign(globalThis, { navigator: { permissions: { query: async () => permission } } });
    mockSwitchOn.mockReturnValue(new Promise((answer) => setTimeout(answer, 60_000)));
    const end = Date.now() + 60_000 + duration;
    mockFind.mockImplementation(
      () => new Promise((find) => setTimeout(find, end - Date.now(), { coords: mockPosition })),
    );
    const found = wrapperedLocation(false).catch(() => null);
    await jest.advanceTimersByTimeAsync(60_000);
    permission.onchange();
    await jest.advanceTimersByTimeAsync(duration);
    expect(await found).toEqual(expected);
  },
);

test('finds the position in browsers that do not say whether people allow it', async () => {
  jest.useRealTimers();
  jest.replaceProperty(Platform, 'OS', 'web');
  Object.assign(globalThis, { navigator: {} });
  mockFind.mockResolvedValue({ coords: mockPosition });
  expect(await wrapperedLocation(false)).toEqual(mockPosition);
});
