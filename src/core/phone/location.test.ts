import { Platform } from 'react-native';
import { wrapperedLocation } from './location';

const mockPosition = { latitude: 52.52, longitude: 13.405 };
const mockFind = jest.fn();
jest.mock('expo-location', () => ({ Accuracy: {}, getCurrentPositionAsync: () => mockFind() }));
jest.mock('expo', () => ({ requireNativeModule: () => ({ find: async () => mockPosition }) }));

test("finds the position of Android phones without Google's services, too", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  mockFind.mockRejectedValue(new Error('LocationServices.API is not available'));
  expect(await wrapperedLocation(false)).toEqual(mockPosition);
});

test.each([
  [4_000, mockPosition],
  [6_000, null],
])(
  'a browser has five seconds for the position after people have allowed it, however late that is (%s)',
  async (duration, expected) => {
    jest.useFakeTimers();
    jest.replaceProperty(Platform, 'OS', 'web');
    const permission = { state: 'prompt', onchange: () => {} };
    Object.assign(globalThis, { navigator: { permissions: { query: async () => permission } } });
    mockFind.mockReturnValue(
      new Promise((find) => setTimeout(find, 60_000 + duration, { coords: mockPosition })),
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
