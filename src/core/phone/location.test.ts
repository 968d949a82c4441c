import { Platform } from 'react-native';
import { wrapperedLocation } from './location';

const mockPosition = { latitude: 52.52, longitude: 13.405 };
jest.mock('expo-location', () => ({
  Accuracy: {},
  getCurrentPositionAsync: () => Promise.reject(new Error('LocationServices.API is not available')),
}));
jest.mock('expo', () => ({ requireNativeModule: () => ({ find: async () => mockPosition }) }));

test("finds the position of Android phones without Google's services, too", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(await wrapperedLocation(false)).toEqual(mockPosition);
});
