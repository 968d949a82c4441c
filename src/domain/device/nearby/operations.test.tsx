import { NativeModules, Platform } from 'react-native';
import { type Hud, hudRef } from '@/core/hud';
import * as runs from './operations';
import * as unusedRuns from './operations.unused';
import { startCheckDevicePassword } from './password';

jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForBluetooth: async () => mockIsAllowed,
  checkAndRequestPermissionForWifi: async () => true,
}));
let mockIsAllowed = true;

const login = { deviceSn: 'SN', devicePassword: 'Sunny123' };
const wifi = { ssid: 'Home', password: 'secret' };
/** A failed set-up leaves its Wi-Fi behind. No other operation may pass it on. */
const afterSetUp = { ...login, ...wifi };

/** Records each call of the component and answers it. */
function install(modules: Record<string, Record<string, (...given: never[]) => unknown>>) {
  const calls: unknown[][] = [];
  for (const [module, methods] of Object.entries(modules)) {
    NativeModules[module] = Object.fromEntries(
      Object.entries(methods).map(([name, answer]) => [
        name,
        (...given: never[]) => {
          calls.push([name, ...given]);
          return answer(...given);
        },
      ]),
    );
  }
  return calls;
}
const answer = (value: unknown) => async () => value;

beforeEach(() => {
  mockIsAllowed = true;
});

test.each([
  ['Wi-Fi', () => runs.startUseBleSdk4DeviceConfig({ ...login, ...wifi }), 'Home', 'secret', 1],
  [
    'Wi-Fi and authorisation',
    () => runs.startUseBleSdk4DeviceConfig({ ...login, ...wifi, isNeedChangeAuth: true }),
    'Home',
    'secret',
    3,
  ],
  ['authorisation', () => runs.openDeviceAuthByLocal(afterSetUp), '', '', 2],
  ['mobile data', () => runs.useMobileDataModeByLocal({ ...afterSetUp, isNeedChangeAuth: true }), '', '', 4],
  ['Wi-Fi data', () => runs.useWifiDataModeByLocal(afterSetUp), '', '', 5],
])('an iPhone names the Bluetooth operation: %s', async (_, run, ssid, password, mode) => {
  const calls = install({
    DeviceManager: {},
    BluetoothManager: {
      stopBleBusiness: answer(1),
      doBleBusinessWithSn: (...given: unknown[]) => (given.at(-1) as (code: number) => void)(1000),
      getBleLog: answer('["found"]'),
    },
  });
  expect(await run()).toEqual({ result: 1000, logList: [{ date: 'found', message: '' }] });
  expect(calls.map(([name]) => name)).toEqual([
    'stopBleBusiness',
    'doBleBusinessWithSn',
    'getBleLog',
    'stopBleBusiness',
  ]);
  expect(calls[1]).toEqual([
    'doBleBusinessWithSn',
    'SN',
    'Sunny123',
    ssid,
    password,
    mode,
    expect.any(Function),
  ]);
});

test('the late end of an operation does not stop the next one', async () => {
  const ends: ((code: number) => void)[] = [];
  const calls = install({
    DeviceManager: {},
    BluetoothManager: {
      stopBleBusiness: answer(1),
      doBleBusinessWithSn: (...given: unknown[]) => ends.push(given.at(-1) as (code: number) => void),
      getBleLog: answer('[]'),
    },
  });
  const [first, second] = [runs.openDeviceAuthByLocal(login), runs.openDeviceAuthByLocal(login)];
  await new Promise(setImmediate);
  calls.length = 0;
  ends[0]?.(-1000);
  await first;
  expect(calls).toEqual([['getBleLog']]);
  ends[1]?.(1003);
  await second;
  expect(calls.at(-1)).toEqual(['stopBleBusiness']);
});

test('a password check ends when people stop waiting for it, and not during the next one', async () => {
  let stopWaiting = () => {};
  const startLoading = (onStop = () => {}) => {
    stopWaiting = onStop;
  };
  hudRef.current = { startLoading, stopLoading() {} } as unknown as Hud;
  const calls = install({ DeviceManager: { checkLogger() {}, stopCheckPwd() {} }, BluetoothManager: {} });
  const check = startCheckDevicePassword('SN', 'Sunny123');
  await new Promise(setImmediate);
  stopWaiting();
  expect(await check).toBeUndefined();
  await new Promise(setImmediate);
  expect(calls.map(([name]) => name)).toEqual(['checkLogger', 'stopCheckPwd']);
});

test("an iPhone cannot block the service's access to a device, and does not allow it instead", async () => {
  const calls = install({ DeviceManager: {}, BluetoothManager: { stopBleBusiness: answer(1) } });
  expect((await unusedRuns.closeDeviceAuthByLocal(login)).result).toBeNull();
  expect(new Set(calls.map(([name]) => name))).toEqual(new Set(['stopBleBusiness']));
});

describe('Android', () => {
  const installAndroid = (methods: Parameters<typeof install>[0][string]) => {
    jest.replaceProperty(Platform, 'OS', 'android' as never);
    return install({
      NativeNavigateModule: {},
      NativeDeviceConfigModule: { stopBleConfig: answer(0), stopApConfig: answer(0), ...methods },
    });
  };

  test('passes the operation as options', async () => {
    const log = [{ date: '12:00', message: 'done' }];
    const calls = installAndroid({
      checkBleAndInitSdk: answer(1),
      startBleConfig: answer(1004),
      getBleConfigLog: answer(JSON.stringify(log)),
    });
    expect(await runs.useMobileDataModeByLocal(login)).toEqual({ result: 1004, logList: log });
    expect(calls[2]?.[1]).toMatchObject({ ...login, ssid: '', deviceDataMode: 2, isOnlyChangeAuth: false });
  });

  test('says why an operation cannot start', async () => {
    installAndroid({ checkBleAndInitSdk: answer(-1001), checkWifiAndInitSdk: answer(false) });
    expect(await runs.openDeviceAuthByLocal(login)).toEqual({ result: -1001, logList: [] });
    expect((await runs.navToSDKDeviceConfigModule({ ...login, ...wifi })).result).toBeNull();
    mockIsAllowed = false;
    expect((await runs.openDeviceAuthByLocal(login)).result).toBe(-1012);
  });

  test('an error of the component is a failed operation', async () => {
    installAndroid({
      checkWifiAndInitSdk: answer(true),
      startApConfig: async () => Promise.reject(new Error('gone')),
    });
    expect((await runs.navToSDKDeviceConfigModule({ ...login, ...wifi })).result).toBeNull();
  });
});
