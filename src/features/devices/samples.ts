import type { Samples } from '@/core/navigation/params';
import type { DeviceHomeParams } from '@/domain/device/home/routing';
import type { deviceScreens } from './screens';

const home = (deviceId: number, deviceSn: string, deviceType: string): DeviceHomeParams => ({
  deviceId,
  deviceSn,
  device: { deviceId, deviceSn, deviceType },
});

export const samples: Samples<typeof deviceScreens> = {
  DeviceFirmwareUpgradePage: { deviceInfo: { deviceId: 100101 } },
  DeviceHomeInverterPage: home(100101, '2304170118', 'INVERTER'),
  DeviceHomeMicroInverterPage: home(100102, '2405220731', 'MICRO_INVERTER'),
  DeviceHomePcsPage: home(100101, '2304170118', 'PCS'),
  DeviceHomeMicroStorageSimplePage: home(100103, '2304170204', 'MICRO_STORAGE_IN_ONE'),
  DeviceHomeBatteryPage: home(100103, '2304170204', 'BATTERY'),
  DeviceHomeOptimizerPage: home(100102, '2405220731', 'OPTIMIZER'),
  DeviceHomeMeterPage: home(100104, '2304170388', 'METER'),
  DeviceHomeLoggerPage: home(100105, '1789304417', 'COLLECTOR'),
  DeviceMoreInfoPage: { deviceId: 100101, deviceSn: '2304170118', deviceType: 'INVERTER' },
  DeviceHistoryChartPage: {
    deviceInfo: {
      deviceId: 100101,
      productId: '0_5411_1',
      collectionTime: null,
      timeZone: null,
      deviceName: 'Roof south',
    },
  },
};
