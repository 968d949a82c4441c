import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '../../../config/EffectActions';
import { type AlertContent, type Hud, hudRef } from '../../../core/hud';
import { i18nt, type TextKey } from '../../../core/i18n';
import { effects, failure, type Result, success, watch } from '../../../store/effects';
import { type Asker, request } from '../../../store/hooks';
import {
  addDeviceToHouse,
  checkDeviceCanConfig,
  checkDeviceCanLocalMode,
  checkDeviceNeedCheckPassword,
  updateDeviceConfigLog,
} from './checks';

const mockArea = jest.fn();
const mockLocalMode = jest.fn();
jest.mock('./area', () => ({ checkDeviceAreaAvailable: () => mockArea() }));
jest.mock('../localMode', () => ({ navToNativeLocalModeModule: (device: unknown) => mockLocalMode(device) }));
const mockLog = { readLog: jest.fn(), removeLog: jest.fn() };
jest.mock('../../../core/native/deviceHandOffs', () => ({ getWifiLogModule: () => mockLog }));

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
  jest.clearAllMocks();
  hudRef.current = {
    startLoading() {},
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

test('says if a gateway could not be checked, unless the caller does', async () => {
  configuration(null);
  await checkDeviceCanConfig(ask, { deviceSn: 'A', isShowFailedTips: false });
  expect(shown).toEqual([]);
  await checkDeviceCanConfig(ask, { deviceSn: 'A' });
  expect(shown).toEqual(textsOf('net_connect_failed_tips_2'));
});

test.each([
  ['a gateway with a way', { deviceSn: 'A', deviceType: 18, localCommMode: '2' }, true],
  ['one that the service does not know', {}, true],
  ['one that it could not be asked about', null, true],
  ['a gateway without a way', { deviceSn: 'A', localCommMode: '' }, false],
])('the local mode starts with %s: %#', async (_, config, isStarted) => {
  configuration(config);
  const device = { deviceSn: 'A', devicePassword: 'p', userId: 5 };
  expect(await checkDeviceCanLocalMode(ask, device)).toMatchObject({ isSuccess: isStarted });
  expect(shown).toEqual(isStarted ? [] : textsOf('local_mode_tips_1'));
  expect(mockLocalMode.mock.calls).toMatchObject(isStarted ? [[device]] : []);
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

test.each<[object, TextKey]>([
  [{ addedByOther: true }, 'add_device_tips_1'],
  [{ existedInPlant: true }, 'add_device_tips_2'],
  [{}, 'add_device_tips_3'],
])('says why a device could not be added: %j', async (objection, text) => {
  answerWith(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE, async () => failure(objection));
  const answer = await addDeviceToHouse(ask, { houseId: 1, deviceSn: 'A' });
  expect(answer).toEqual({ isSuccess: false, data: { deviceSn: 'A' } });
  expect(shown).toEqual(textsOf(text));
});

test('keeps the log of the set-up until the service has received it', async () => {
  const uploads: unknown[] = [];
  const upload = (isSuccess: boolean) =>
    answerWith(EffectActions.REQUEST_UPLOAD_DEVICE_CONFIG_LOG, async ({ logs }: { logs: unknown }) => {
      uploads.push(logs);
      return isSuccess ? success({}) : failure();
    });
  mockLog.readLog.mockResolvedValue([]);
  await updateDeviceConfigLog(dispatch);
  expect(uploads).toEqual([]);

  mockLog.readLog.mockResolvedValue([{ id: 7, text: 'a' }]);
  upload(false);
  await updateDeviceConfigLog(dispatch);
  expect(mockLog.removeLog).not.toHaveBeenCalled();
  upload(true);
  await updateDeviceConfigLog(dispatch);
  expect(uploads).toEqual([[{ text: 'a' }], [{ text: 'a' }]]);
  expect(mockLog.removeLog).toHaveBeenCalledWith([7]);
});
