import type { Samples } from '../../core/navigation/params';
import type { smartDeviceScreens } from './screens';

export const samples: Samples<typeof smartDeviceScreens> = {
  MicroStorageChartPage: { deviceId: 300101, isPartsConfigOn: true },
  SmartMeterChartPage: { device: { deviceId: 100104, model: 'TRQ3' } },
  SmartSocketChartPage: { deviceId: 300102 },
  DeviceVersionPage: { deviceList: [{ title: 'Cellar', deviceId: 100101, deviceSn: '2304170118' }] },
  MicroStorageProtocolPage: { gatewaySn: '2801904417' },
};
