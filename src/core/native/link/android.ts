import { parseJson, toRecords, toText } from '@/core/values/json';
import type { NativeBleConfigModule, NativeDeviceConfigModule, NativeNavigateModule } from './component';
import type { ConfigLogLine, DeviceLink } from './DeviceLink';

const readLog = (log: string): ConfigLogLine[] =>
  toRecords(parseJson(log)).map(({ date, message }) => ({
    date: toText(date) ?? '',
    message: toText(message) ?? '',
  }));

export const linkOnAndroid = (
  config: NativeDeviceConfigModule,
  navigate: NativeNavigateModule,
  scanner?: NativeBleConfigModule,
): DeviceLink => ({
  isBluetoothOn: () => config.checkBleIsOpened(),
  isLocationOn: () => config.checkLocationProvider(),
  getWifiName: () => config.getCurrentWifiName(),
  isPasswordWanted: (wifiName) => config.checkWifiIsNeedPassword(wifiName),
  openSettings(settings) {
    if (settings === 'wifi') return config.openWifiSettings();
    return settings === 'bluetooth' ? config.openBleSettings() : config.openLocationProvider();
  },
  askForLocalNetwork() {},
  watchBluetooth() {},

  openNativeScreen: (setUp) =>
    void navigate.startConfig(
      setUp.sn,
      setUp.devicePassword,
      setUp.deviceTypeKey,
      setUp.wifiFrequency,
      setUp.networkingConfig,
      setUp.model,
      setUp.hardwareVersion,
      setUp.initFirmwareVersion,
      setUp.language,
      setUp.userId,
      setUp.host,
      setUp.token,
      setUp.instructions,
    ),
  closeNativeScreen() {},

  async checkPassword(deviceSn, devicePassword) {
    if (!(await config.checkAndOpenBle(true))) return null;
    return config.startCheckDevicePassword({ deviceSn, devicePassword, checkType: 1 });
  },
  stopPasswordCheck: () => config.stopCheckDevicePassword(),

  async configureOverWifi({ deviceSn, devicePassword, ssid, password }) {
    if (!(await config.checkWifiAndInitSdk())) return { result: null, logList: [] };
    const result = await config.startApConfig(deviceSn, devicePassword, ssid, password);
    return { result, logList: readLog(await config.getApConfigLog()) };
  },
  stopWifi: () => config.stopApConfig(),

  async runOverBluetooth(options) {
    const ready = await config.checkBleAndInitSdk();
    if (!(ready > 0)) return { result: ready, logList: [] };
    const result = await config.startBleConfig(options);
    return { result, logList: readLog(await config.getBleConfigLog()) };
  },
  stopBluetooth: () => config.stopBleConfig(),

  scan: async (scan) => scanner?.startScanDevice(scan),
  stopScan: async () => scanner?.stopScanDevice(),
});
