import type { Samples } from '../../core/navigation/params';
import type { smartDeviceScreens } from './screens';

export const samples: Samples<typeof smartDeviceScreens> = {
  MicroStorageChartPage: { deviceId: 300101, isPartsConfigOn: true },
  SmartMeterChartPage: { device: { deviceId: 100104, model: 'TRQ3' } },
  SmartSocketChartPage: { deviceId: 300102 },
};
