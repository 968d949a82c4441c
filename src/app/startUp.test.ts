import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '@/config/StorageKeys';
import { getLastValues, LAST_VALUES } from '@/core/houseCache';
import { startUp } from './startUp';

const mockTrips: string[] = [];
jest.mock('@/core/phone/secureStorage', () => ({
  secureStorage: {
    load: async () => mockTrips.push('load token') && 'bearer token',
    remove: async () => mockTrips.push('remove'),
  },
}));
jest.mock('@/domain/house/live/earlyLive', () => ({
  askLiveEarly: (_dispatch: unknown, houseId: unknown) => mockTrips.push(`ask house ${houseId}`),
}));
jest.mock('./store/RootStore', () => ({ RootStore: { dispatch() {} } }));

test('reads each store once before it requests the live values of a returning user', async () => {
  const stored = {
    [StorageKeys.API_ENVIRONMENT_KEY]: 'PRODUCT',
    [StorageKeys.DATA_CENTER_KEY]: 'FOREIGN_1',
    [StorageKeys.DEFAULT_HOUSE]: { houseId: 7, houseName: 'Home' },
    [LAST_VALUES]: { houseId: 7 },
  };
  await AsyncStorage.multiSet(Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)]));
  for (const name of ['multiGet', 'getItem', 'setItem', 'multiRemove'] as const) {
    const run = jest.mocked(AsyncStorage[name]).getMockImplementation() as (...given: unknown[]) => never;
    jest.mocked(AsyncStorage[name]).mockImplementation((...given: unknown[]) => {
      mockTrips.push(name);
      return run(...given);
    });
  }
  expect(await startUp().end).toBe('TabbarNavigator');
  expect(mockTrips.slice(0, 3)).toEqual(['multiGet', 'load token', 'ask house 7']);
  // The first render has them.
  expect(getLastValues()).toEqual({ houseId: 7 });
});
