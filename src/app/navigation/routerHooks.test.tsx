import { renderHook } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { nativeEvents } from '@/core/native/modules';
import { currentRouteNameRef } from '@/core/navigation/navigation';
import { listenForPushNotifications } from '@/core/phone/pushNotifications';
import { clearToken, saveTokenToStorageAndGlobal } from '@/core/tokens';
import { getFirstStack, keepStack, openNotifications } from './routerHooks';
import { useBackKey } from './useBackKey';

const mockMoves: unknown[] = [];
jest.mock('@/core/navigation/navigation', () => ({
  currentRouteNameRef: { current: '' },
  navigateByRoot: (...move: unknown[]) => mockMoves.push(move),
  popToAndPushActionByRoot: (...move: unknown[]) => mockMoves.push(move),
  whenNavigationReady: (run: () => void) => run(),
}));
jest.mock('expo-notifications', () => ({
  setNotificationHandler() {},
  addNotificationResponseReceivedListener() {},
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse() {},
}));
const settle = () => new Promise((done) => setTimeout(done));
const tap = async (pushEvent: unknown) => {
  mockMoves.length = 0;
  nativeEvents.emit('Quorvel_Push', { push_event: pushEvent });
  await settle();
  return mockMoves;
};
const wholeHouse = { deviceId: '', deviceName: '', deviceSn: '', deviceType: '' };
const alarm = (params?: unknown) => JSON.stringify({ targetPage: '/DeviceAlarmMonitorPage', params });

test('a notification that launched the app waits until there are screens', async () => {
  await saveTokenToStorageAndGlobal({ accessToken: 'a', tokenType: 'bearer' });
  listenForPushNotifications();
  expect(await tap(alarm())).toEqual([]);
  openNotifications();
  await settle();
  expect(mockMoves).toEqual([['DeviceAlarmMonitorPage', wholeHouse]]);
});

test.each([
  [alarm({ deviceId: 12, deviceSn: 'S' }), { deviceId: 12, deviceSn: 'S', deviceName: '', deviceType: '' }],
  [alarm({ deviceId: '' }), wholeHouse],
  [alarm(null), wholeHouse],
  ['{"targetPage":"/Elsewhere"}', null],
  ['no json', null],
  [undefined, null],
])('the notice %s opens the alarm monitor with %j', async (pushEvent, params) => {
  expect(await tap(pushEvent)).toEqual(params ? [['DeviceAlarmMonitorPage', params]] : []);
});

test('leads to the sign-in screen after signing out', async () => {
  await clearToken();
  expect(await tap(alarm({ deviceId: 12 }))).toEqual([['Root', 'LoginPage']]);
  expect(await tap('no json')).toEqual([]);
});

test.each([
  ['LoginPage', true],
  ['Home', true],
  ['Menu', false],
  ['DeviceListPage', false],
])('the back key on %s closes the app: %s', (routeName, isClosed) => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  renderHook(useBackKey);
  currentRouteNameRef.current = routeName;
  expect(listen.mock.lastCall?.[1]({} as never)).toBe(isClosed);
  expect(exit).toHaveBeenCalledTimes(isClosed ? 1 : 0);
  jest.restoreAllMocks();
});

test('a new window restores the last stack as long as the session has not changed', () => {
  const stackOf = (...names: string[]) => ({ routes: names.map((name) => ({ name })) }) as never;
  expect(getFirstStack('LoginPage')).toEqual(stackOf('Root', 'LoginPage'));
  const stack = {
    routes: [
      { name: 'TabbarNavigator', state: { index: 3 } },
      { name: 'PickItemPage', params: {} },
    ],
  };
  const [tabs, page] = stack.routes;
  keepStack({ routes: [{ ...tabs, params: { screen: 'Home' } }, page] } as never);
  expect(getFirstStack('TabbarNavigator')).toEqual(stack);
  expect(getFirstStack('LoginPage')).toEqual(stackOf('Root', 'LoginPage'));
});
