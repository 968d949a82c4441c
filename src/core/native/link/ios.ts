import { Linking } from 'react-native';
import { parseJson, toList } from '@/core/values/json';
import { BleBusinessMode, type BleOptions, type BluetoothManager, type DeviceManager } from './component';
import type { ConfigLogLine, DeviceConfigResult, DeviceLink } from './DeviceLink';

const toLines = (log: unknown): ConfigLogLine[] =>
  toList(log).map((line) => ({ date: String(line), message: '' }));

function getMode({ isOnlyChangeAuth, isNeedChangeAuth, deviceDataMode }: BleOptions) {
  if (isOnlyChangeAuth) return BleBusinessMode.AUTH;
  if (deviceDataMode === 1) return BleBusinessMode.WIFI_DATA;
  if (deviceDataMode === 2) return BleBusinessMode.MOBILE_DATA;
  return isNeedChangeAuth ? BleBusinessMode.CONFIG_AUTH : BleBusinessMode.CONFIG;
}

export function linkOnIos(device: DeviceManager, bluetooth: BluetoothManager): DeviceLink {
  const checkPassword = (sn: string, password: string) =>
    new Promise<number>((done) => device.checkLogger(sn, password, done));

  const run = (options: BleOptions) =>
    new Promise<number>((done) =>
      bluetooth.doBleBusinessWithSn(
        options.deviceSn,
        options.devicePassword,
        options.ssid,
        options.password,
        getMode(options),
        done,
      ),
    );

  return {
    isBluetoothOn: async () => (await device.getBluetoothState()) === '1',
    // Not checked: iPhones ask for the service together with the permission.
    isLocationOn: async () => true,
    getWifiName: () => new Promise((done) => device.getWifiName(done)),
    isPasswordWanted: async () => false,
    // Apps can only open their own settings.
    openSettings: () => Linking.openURL('app-settings:'),
    askForLocalNetwork: () => device.getLocalConnectPermission(),
    watchBluetooth: () => device.startMonitorBluetooth(),

    openNativeScreen: (setUp) =>
      device.configLogger(
        setUp.sn,
        setUp.wifiFrequency,
        setUp.hardwareVersion,
        setUp.initFirmwareVersion,
        setUp.model,
        setUp.networkingConfig,
        '',
        setUp.language,
        setUp.userId,
        setUp.token,
        setUp.host,
        setUp.instructions,
      ),
    closeNativeScreen: () => device.finishConfigLogger(),

    checkPassword,
    stopPasswordCheck: async () => device.stopCheckPwd(),

    configureOverWifi: ({ deviceSn, ssid, password }) =>
      new Promise<DeviceConfigResult>((done) =>
        device.startApConfig(deviceSn, ssid, password, (result, log) =>
          done({ result, logList: toLines(log) }),
        ),
      ),
    stopWifi: () => device.stopConfigAp(),

    async runOverBluetooth(options) {
      // The component can allow the service's access to a device, but not block it again.
      if (options.isOnlyChangeAuth && !options.isOpenAuth) return { result: null, logList: [] };
      // The component has no operation that tests the password alone.
      const result = await (options.isOnlyCheckPassword
        ? checkPassword(options.deviceSn, options.devicePassword)
        : run(options));
      return { result, logList: toLines(parseJson(await bluetooth.getBleLog())) };
    },
    stopBluetooth: () => bluetooth.stopBleBusiness(),

    scan: ({ bleName, scanTime, pushPeriod }) =>
      new Promise((done) =>
        bluetooth.startScanDevice(bleName || null, scanTime / 1000, pushPeriod / 1000, done),
      ),
    stopScan: () => bluetooth.stopBleBusiness(),
  };
}
