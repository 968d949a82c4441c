// AsyncStorage has no store outside a phone or a browser; its own mock keeps one in memory.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
