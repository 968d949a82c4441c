import type { Samples } from '../../core/navigation/params';
import type { provisioningScreens } from './screens';

const deviceInfo = {
  deviceSn: '1789304417',
  deviceId: 100105,
  deviceType: 'COLLECTOR',
  deviceBrand: { type: 1 },
  houseId: 1001,
  houseName: 'Lindenweg 12',
};

export const samples: Samples<typeof provisioningScreens> = {
  DeviceConfigWifiPage: { deviceInfo },
  DeviceConfigMainPage: { deviceInfo },
  DeviceConfigBlePage: { deviceInfo },
};
