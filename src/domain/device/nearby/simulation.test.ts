import { nativeApp } from '@/core/native/nativeApp';
import { startApp } from '../../../../demo-cloud/testApp';
import { navToSDKDeviceConfigModule, startUseBleSdk4DeviceConfig } from './operations';
import { startScanBleDevice } from './operations.unused';
import { checkPhoneCanSetUp, readPhoneState } from './phone';
import { parseDeviceSnByBleName } from './phone.unused';

/** From the operation to a device that reports, with the phone and the devices of the demo cloud. */
let app: Awaited<ReturnType<typeof startApp>>;
const setPhone = (change: object) => app.call('POST', '/_demo/phone', change);
beforeAll(async () => {
  app = await startApp();
  await app.signIn('demo@example.com');
  await setPhone({ second: 5, isBluetoothOn: true });
});
afterAll(() => app.close());

async function add(sn: string) {
  const registerItems = [{ autoDiscovery: true, sn, subDeviceIds: [], modelId: '' }];
  await app.call('POST', '/maintain-s/power/system/1004/v2/gateway', { registerItems, secret: 'Sunny123' });
}
const stateOf = async (sn: string) => {
  const path = '/maintain-s/fast/device/NoDeviceType/1004/device-list?isNeedVirtualDevice=true';
  const { body } = await app.call('GET', path);
  return body.find(({ deviceSn }: { deviceSn: string }) => deviceSn === sn)?.deviceStatus;
};
const wifi = { ssid: 'Winter-Home', password: 'long enough' };
const setUp = async (deviceSn: string, devicePassword = '') =>
  (await startUseBleSdk4DeviceConfig({ deviceSn, devicePassword, ...wifi })).result;

test.each([
  ['1790000606', -1003],
  ['1790000707', -2005],
  ['1790000909', -1009],
])('the device %s fails once, then comes online', async (sn, code) => {
  await add(sn);
  expect(await setUp(sn)).toBe(code);
  expect(await stateOf(sn)).toBe(0);
  expect(await setUp(sn)).toBe(1000);
  expect(await stateOf(sn)).toBe(1);
});

test('a device accepts only its own password', async () => {
  await add('1790000202');
  expect(await setUp('1790000202', 'Wrong123')).toBe(-3000);
  expect(await setUp('1790000202', 'Sunny123')).toBe(1000);
});

test('a new operation ends one that gets no answer', async () => {
  await add('1790000808');
  const first = setUp('1790000808');
  while (!(await app.call('GET', '/_demo/phone')).body.isSettingUp);
  expect(await setUp('1790000808')).toBe(1000);
  expect(await first).toBe(-1000);
});

test('a scan finds nearby devices while Bluetooth is on', async () => {
  const found = async () => ((await startScanBleDevice()) as string[]).map(parseDeviceSnByBleName);
  expect(await found()).toContain('1789304417');
  await setPhone({ isBluetoothOn: false });
  expect(await found()).toEqual([]);
  await setPhone({ isBluetoothOn: true });
});

test('a device can be reached over its own Wi-Fi, which ends when it restarts', async () => {
  const login = { deviceSn: '1790000101', devicePassword: '' };
  await add(login.deviceSn);
  expect((await navToSDKDeviceConfigModule({ ...login, ...wifi })).result).toBe(-1003);
  await setPhone({ network: 'AP_1790000101' });
  expect((await readPhoneState()).ssid).toBe('AP_1790000101');
  expect((await navToSDKDeviceConfigModule({ ...login, ...wifi })).result).toBe(1000);
  while ((await readPhoneState()).ssid !== 'Winter-Home');
});

test('a release without the component reports a failure, and never success', async () => {
  jest.spyOn(nativeApp, 'getFlavor').mockResolvedValue('release');
  expect(await checkPhoneCanSetUp()).toBe(false);
  expect(await setUp('1790000101')).toBeNull();
});
