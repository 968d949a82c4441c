import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { type AlertContent, type Hud, hudRef } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { setGlobalApi } from '@/core/settings';
import { effects, failure, latest, type Result, success, watch } from '@/store/effects';
import { type Asker, request } from '@/store/hooks';
import { requestGatewayConfigInfo4C } from '../products/workers';
import { checkDeviceCanConfig, checkDeviceCanLocalMode, checkDeviceNeedCheckPassword } from './checks';

const mockArea = jest.fn();
const mockLocalMode = jest.fn();
let mockOnDeviceWifi = false;
let stopWaiting = () => {};
jest.mock('../nearby/phone', () => ({ checkIsOnDeviceWifi: async () => mockOnDeviceWifi }));
jest.mock('./area', () => ({ checkDeviceAreaAvailable: () => mockArea() }));
jest.mock('../nearby/localMode', () => ({
  navToNativeLocalModeModule: (device: unknown) => mockLocalMode(device),
}));

const store = configureStore({
  reducer: () => ({}),
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const dispatch = store.dispatch as Parameters<typeof request>[0];
const ask: Asker = (type, asked) => request(dispatch, type, asked);

/** Replaces the worker of a request. */
const answerWith = (type: string, run: (asked: never) => Promise<Result<unknown>>) =>
  watch({ [type]: { run, isLatest: false, isWrite: true } } as never);
const configuration = (answer: object | null) =>
  answerWith(EffectActions.REQUEST_DEVICE_CONFIG_INFO, async () => (answer ? success(answer) : failure()));

const shown: string[] = [];
beforeEach(() => {
  shown.length = 0;
  mockOnDeviceWifi = false;
  jest.clearAllMocks();
  hudRef.current = {
    startLoading(onStop: () => void) {
      stopWaiting = onStop;
    },
    stopLoading() {},
    showToast: (text: string) => shown.push(text),
    showNetAlert: ({ message }: AlertContent) => shown.push(message ?? ''),
    showAlert({ message = '', actionList }: AlertContent) {
      shown.push(message);
      actionList?.[0]?.onPress?.();
    },
  } as unknown as Hud;
});
const textsOf = (...keys: TextKey[]) => keys.map((key) => i18nt(key));

test.each<[string, object | null, boolean | null, object, TextKey[]]>([
  ['has Wi-Fi', { communicationMode: '1,2' }, null, { isCanConfig: true, isSupportInArea: true }, []],
  [
    'has none',
    { communicationMode: '1,3', isQmtMini: true },
    null,
    { isCanConfig: false, isSupportInArea: true },
    ['device_not_support_wifi_config_tips'],
  ],
  [
    'may not be used here',
    { communicationMode: '2', isQmtMini: true },
    false,
    { isCanConfig: true, isSupportInArea: false },
    ['device_not_support_area_tips'],
  ],
])('tells that a gateway %s', async (_, config, isSupportInArea, data, texts) => {
  configuration(config);
  mockArea.mockResolvedValue(success({ isSupportInArea }));
  expect(await checkDeviceCanConfig(ask, { deviceSn: 'A' })).toMatchObject({ isSuccess: true, data });
  expect(shown).toEqual(textsOf(...texts));
  expect(mockArea).toHaveBeenCalledTimes(isSupportInArea === null ? 0 : 1);
});

test.each<[string, TextKey, () => Promise<Response>]>([
  [
    'there is no network',
    'net_connect_failed_tips_2',
    () => Promise.reject(new TypeError('Failed to fetch')),
  ],
  ['the service refuses', 'request_status_500', async () => new Response('{}', { status: 500 })],
])('says why a gateway could not be checked, unless the caller does: %s', async (_, text, answer) => {
  watch({ [EffectActions.REQUEST_DEVICE_CONFIG_INFO]: latest(requestGatewayConfigInfo4C) });
  setGlobalApi({ hostPort: 'http://service' } as never);
  global.fetch = answer;
  await checkDeviceCanConfig(ask, { deviceSn: 'A', isShowFailedTips: false });
  expect(shown).toEqual([]);
  await checkDeviceCanConfig(ask, { deviceSn: 'A' });
  await checkDeviceNeedCheckPassword(ask, { deviceSn: 'A' });
  expect(shown).toEqual(textsOf(text, text));
});

test.each([
  ['a gateway with a way', { deviceSn: 'A', deviceType: 18, localCommMode: '2' }, true],
  ['one that the service does not know', {}, true],
  ['one that it could not be asked about', null, true],
  ['a gateway without a way', { deviceSn: 'A', localCommMode: '' }, false],
])('the local mode starts unless it is known to have no way: %s', async (_, config, isStarted) => {
  configuration(config);
  const device = { deviceSn: 'A', devicePassword: 'p', userId: 5 };
  expect(await checkDeviceCanLocalMode(ask, device)).toMatchObject({ isSuccess: isStarted });
  expect(shown).toEqual(isStarted ? [] : textsOf('local_mode_tips_1'));
  expect(mockLocalMode.mock.calls).toMatchObject(isStarted ? [[device]] : []);
});

test('the local mode waits for no answer where none can come', async () => {
  watch({
    [EffectActions.REQUEST_DEVICE_CONFIG_INFO]: latest(() => new Promise<never>(() => {})),
  } as never);
  const device = { deviceSn: 'A', devicePassword: 'p' };
  const slow = checkDeviceCanLocalMode(ask, device);
  await new Promise(setImmediate);
  stopWaiting();
  expect(await slow).toMatchObject({ isSuccess: true });
  mockOnDeviceWifi = true;
  expect(await checkDeviceCanLocalMode(ask, device)).toMatchObject({ isSuccess: true });
  expect(mockLocalMode).toHaveBeenCalledTimes(2);
});

test.each([
  [1, 4, true, true],
  [1, 1, true, false],
  [0, 4, false, false],
])('extend1 %s and networking %s need a password', async (extend1, networkingConfig, own, check) => {
  configuration({ extend1, networkingConfig });
  const need = { isOneDeviceOnePassword: own, isNeedCheckPassword: check };
  expect(await checkDeviceNeedCheckPassword(ask, { deviceSn: 'A' })).toMatchObject({ data: need });
});
