import type { Samples } from '@/core/navigation/params';
import type { provisioningScreens } from './screens';

const deviceInfo = {
  deviceSn: '1789304417',
  deviceId: 100105,
  deviceType: 'COLLECTOR',
  deviceBrand: { type: 1 },
  houseId: 1001,
  houseName: 'Lindenweg 12',
};

const unit = {
  deviceSn: 'GX4T28000417',
  deviceId: 300101,
  deviceType: 'MICRO_STORAGE_IN_ONE',
  deviceBrand: { type: 131 },
  gatewaySn: '2801904417',
  gatewayId: 300105,
  houseId: 1003,
};

export const samples: Samples<typeof provisioningScreens> = {
  DeviceConfigWifiPage: { deviceInfo },
  DeviceConfigMainPage: { deviceInfo },
  DeviceConfigBlePage: { deviceInfo },
  DeviceNetworkSettingsPage: { deviceInfo: unit },
  DeviceCheckGuidePage: { deviceInfo },
  DeviceCheckPage: { deviceInfo },
  DeviceConfigVerifyPage: deviceInfo,
  AddDeviceSupplyInfoPage: deviceInfo,
  MeterConfigPage: { houseId: 1001, deviceId: 100103, deviceSn: '2612000103' },
};
