import type { Samples } from '../../core/navigation/params';
import type { deviceScreens } from './screens';

export const samples: Samples<typeof deviceScreens> = {
  DeviceFirmwareUpgradePage: { deviceInfo: { deviceId: 100101 } },
};
