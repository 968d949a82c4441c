import { Platform } from 'react-native';
import { checkMultiple } from 'react-native-permissions';
import { getGrantedPermissions } from './permissionStates';

jest.mock('react-native-permissions', () => ({
  ...jest.requireActual('react-native-permissions/mock'),
  checkMultiple: jest.fn(),
}));

const answerWith = (state: (permission: string) => string) =>
  jest
    .mocked(checkMultiple)
    .mockImplementation(async (all) => Object.fromEntries(all.map((name) => [name, state(name)])) as never);

test.each([
  ['ios', 17, 'location camera readStorage writeStorage bluetooth'],
  ['android', 30, 'location camera readStorage writeStorage phone'],
  ['android', 31, 'location camera readStorage writeStorage bluetoothScan bluetoothConnect phone'],
  ['android', 33, 'location camera bluetoothScan bluetoothConnect phone nearbyWifiDevices'],
])('asks %s %s for what it knows', async (system, version, expected) => {
  jest.replaceProperty(Platform, 'OS', system as never);
  Object.defineProperty(Platform, 'Version', { configurable: true, value: version });
  answerWith(() => 'granted');
  expect((await getGrantedPermissions()).join(' ')).toBe(expected);
  // People may allow the approximate position only.
  answerWith((name) => (/COARSE|IN_USE/.test(name) ? 'granted' : 'denied'));
  expect(await getGrantedPermissions()).toEqual(['location']);
  // Access to some pictures is not access to the album.
  answerWith((name) => (name.includes('CAMERA') ? 'granted' : 'limited'));
  expect(await getGrantedPermissions()).toEqual(['camera']);
});
