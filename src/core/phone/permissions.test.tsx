import { NativeModules, Platform } from 'react-native';
import {
  checkLocationAccuracy,
  checkMultiple,
  checkNotifications,
  requestMultiple,
  requestNotifications,
} from 'react-native-permissions';
import { expo } from '../../../app.json';
import { type AlertContent, type Hud, hudRef } from '../hud';
import {
  checkExactPosition,
  checkAndRequestPermissionForBluetooth as forBluetooth,
  checkAndRequestPermissionForCall as forCall,
  checkAndRequestPermissionForGallery as forGallery,
  checkAndRequestPermissionForLocation as forLocation,
  checkAndRequestPermissionNotifications as forNotices,
  checkAndRequestPermissionForTakePhoto as forPhoto,
  checkAndRequestPermissionForWifi as forWifi,
  requestPermissionForNotifications,
} from './permissions';
import { checkAndRequestPermissionForWrite as forWrite } from './permissions.unused';

jest.mock('react-native-permissions', () => ({
  ...jest.requireActual('react-native-permissions/mock'),
  checkMultiple: jest.fn(),
  checkNotifications: jest.fn(),
  requestMultiple: jest.fn(),
  requestNotifications: jest.fn(),
}));

const [, { iosPermissions }] = expo.plugins.find(([name]) => name === 'react-native-permissions') as [
  string,
  { iosPermissions: string[] },
];
const builtIn = iosPermissions.map((name) => name.toUpperCase());
const shortName = (permission: string) => permission.split('.').at(-1) as string;
let asked: string[];
let told: (string | undefined)[];
let press = () => {};

/**
 * Simulates a phone without any permission, whose user gives the same answer to every question. iPhones only know
 * the permissions that the build names.
 */
function setPhone(system: string, version: number, answer: string) {
  asked = [];
  told = [];
  jest.replaceProperty(Platform, 'OS', system as never);
  Object.defineProperty(Platform, 'Version', { configurable: true, value: version });
  const showAlert = ({ message, actionList, isOfPage }: AlertContent) => {
    // The next page may be open already, which would hide it.
    if (isOfPage) return;
    told.push(message);
    press = () => actionList?.at(-1)?.onPress?.();
  };
  hudRef.current = { showAlert } as unknown as Hud;
  const isKnown = (name: string) =>
    system === 'android' || builtIn.includes(shortName(name).replaceAll('_', ''));
  const all = (state: string) => async (names: string[]) =>
    Object.fromEntries(names.map((name) => [name, isKnown(name) ? state : 'unavailable'])) as never;
  jest.mocked(checkMultiple).mockImplementation(all('denied'));
  let notices = system === 'ios' ? 'denied' : answer;
  jest.mocked(checkNotifications).mockImplementation(async () => {
    if (!isKnown('NOTIFICATIONS')) throw new Error('Notifications permission handler is not set up');
    return { status: notices as 'granted', settings: {} };
  });
  jest.mocked(requestNotifications).mockImplementation(async () => {
    asked.push('NOTIFICATIONS');
    notices = answer;
    return checkNotifications();
  });
  jest.mocked(requestMultiple).mockImplementation(async (names) => {
    asked.push(names.map(shortName).join('+'));
    return all(answer)(names);
  });
}

test.each([
  ['Wifi', forWifi, 33, [/set your home's position\nSearch for nearby/]],
  ['Location', forLocation, 31, [/^Use your location/]],
  ['Bluetooth', forBluetooth, 31, [/^Use Bluetooth/]],
  ['Call', forCall, 30, [/^Make phone calls/]],
])(
  '%s: whoever has refused it once (%p, Android %s) first reads why',
  async (_name, ask, version, reasons) => {
    setPhone('android', version, 'granted');
    NativeModules['RNPermissions'] = { shouldShowRequestRationale: async () => true };
    const answer = ask();
    await new Promise((resolve) => setTimeout(resolve, 10));
    expect([told, asked]).toEqual([reasons.map((text) => expect.stringMatching(text)), []]);
    press();
    expect([await answer, asked.length]).toEqual([true, 1]);
    delete NativeModules['RNPermissions'];
  },
);

const LOCATION = 'ACCESS_FINE_LOCATION+ACCESS_COARSE_LOCATION';
test.each([
  ['Bluetooth', forBluetooth, 'android', 30, []],
  ['Bluetooth', forBluetooth, 'android', 31, ['BLUETOOTH_SCAN+BLUETOOTH_CONNECT']],
  ['Bluetooth', forBluetooth, 'ios', 17, ['BLUETOOTH']],
  ['Gallery', forGallery, 'android', 33, []],
  ['Gallery', forGallery, 'ios', 17, ['PHOTO_LIBRARY']],
  ['Location', forLocation, 'android', 33, [LOCATION]],
  ['Wifi', forWifi, 'android', 33, [`${LOCATION}+NEARBY_WIFI_DEVICES`]],
  ['Photo', forPhoto, 'android', 28, ['CAMERA', 'WRITE_EXTERNAL_STORAGE']],
  ['Photo', forPhoto, 'android', 29, ['CAMERA']],
  ['Photo', forPhoto, 'ios', 17, ['CAMERA']],
  ['Write', forWrite, 'android', 32, ['WRITE_EXTERNAL_STORAGE']],
  ['Write', forWrite, 'android', 33, []],
  ['Call', forCall, 'android', 33, ['CALL_PHONE']],
  ['Call', forCall, 'ios', 17, []],
])('%s (%p) on %s %s asks once for %j', async (_name, ask, system, version, expected) => {
  setPhone(system, version, 'granted');
  expect(await ask()).toBe(true);
  expect(asked).toEqual(expected);
});

test.each([
  ['granted', true, []],
  ['limited', true, []],
  ['denied', false, []],
  ['unavailable', false, []],
  ['blocked', false, [expect.stringMatching(/location/), expect.stringMatching(/nearby device/)]],
])('when the user answers "%s" the feature may go on: %s', async (answer, isAllowed, messages) => {
  setPhone('android', 33, answer);
  expect(await forWifi()).toBe(isAllowed);
  expect(told).toEqual(messages);
});

test('the approximate position is enough for the map, and people are not asked again', async () => {
  setPhone('android', 33, 'denied');
  const allow = async (names: string[]) =>
    Object.fromEntries(names.map((name) => [name, name.includes('COARSE') ? 'granted' : 'blocked'])) as never;
  jest.mocked(requestMultiple).mockImplementationOnce(allow);
  expect(await forLocation()).toBe(true);
  jest.mocked(checkMultiple).mockImplementation(allow);
  expect([await forLocation(), asked, told]).toEqual([true, [], []]);
  expect(await forWifi()).toBe(false);
});

test('iPhones say whether the app may know the exact position', async () => {
  setPhone('ios', 17, 'granted');
  jest.mocked(checkLocationAccuracy).mockImplementation(async () => {
    if (!builtIn.includes('LOCATIONACCURACY')) throw new Error('LocationAccuracy is not set up');
    return 'reduced';
  });
  expect(await checkExactPosition()).toBe(false);
});

test('asks for the position only after people have answered about notifications', async () => {
  setPhone('android', 33, 'denied');
  let answer = () => {};
  jest.mocked(requestNotifications).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve({ status: 'denied', settings: {} });
    }),
  );
  const ends = [requestPermissionForNotifications(), forLocation()];
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(asked).toEqual([]);
  answer();
  await Promise.all(ends);
  expect(asked).toEqual([LOCATION]);
});

test('Bluetooth may be allowed while it is off', async () => {
  setPhone('ios', 17, 'unavailable');
  jest
    .mocked(checkMultiple)
    .mockResolvedValueOnce({} as never)
    .mockResolvedValueOnce({ 'ios.permission.BLUETOOTH': 'granted' } as never);
  expect(await forBluetooth()).toBe(true);
});

test.each([
  ['android', 'granted', [], []],
  ['android', 'denied', [], [/notification permission/]],
  ['ios', 'granted', ['NOTIFICATIONS'], []],
  ['ios', 'blocked', ['NOTIFICATIONS'], [/notification permission/]],
])('notifications on %s, %s: asks %j and tells people %j', async (system, answer, questions, texts) => {
  setPhone(system, 17, answer);
  await forNotices();
  expect([asked, told]).toEqual([questions, texts.map((text) => expect.stringMatching(text))]);
});
