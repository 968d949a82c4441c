// Tests have no storage, so values are kept in memory.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const createStore = () => {
  const kept = new Map();
  return {
    getItem: (key) => kept.get(key) ?? null,
    setItem: (key, text) => void kept.set(key, text),
    removeItem: (key) => void kept.delete(key),
  };
};
Object.defineProperty(globalThis, 'localStorage', {
  value: createStore(),
  configurable: true,
  writable: true,
});

const mockSafe = createStore();
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key) => mockSafe.getItem(key),
  setItemAsync: async (key, text) => mockSafe.setItem(key, text),
  deleteItemAsync: async (key) => mockSafe.removeItem(key),
}));

jest.mock('react-native-permissions', () => require('react-native-permissions/mock'));
