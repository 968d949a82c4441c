import type { Samples } from '@/core/navigation/params';
import type { smartDeviceScreens } from './screens';

const [meter, socket] = [
  { deviceId: 300104, deviceSn: 'TRQ100056120', deviceType: 'METER', brand: 131, model: 'TRQ3' },
  { deviceId: 300102, deviceSn: 'ZN4200031975', deviceType: 'SOCKET', brand: 131 },
];

export const samples: Samples<typeof smartDeviceScreens> = {
  DeviceHomeSmartMeterPage: { deviceId: meter.deviceId, device: meter },
  DeviceHomeSmartSocketPage: { deviceId: socket.deviceId, device: socket },
  SmartMeterSettingPage: { houseId: 3001, device: meter },
  SmartSocketSettingPage: { houseId: 3001, device: socket },
  MicroStorageChartPage: { deviceId: 300101, isPartsConfigOn: true },
  SmartMeterChartPage: { device: { deviceId: 100104, model: 'TRQ3' } },
  SmartSocketChartPage: { deviceId: 300102 },
  DeviceVersionPage: { deviceList: [{ title: 'Cellar', deviceId: 100101, deviceSn: '2304170118' }] },
  MicroStorageProtocolPage: { gatewaySn: '2801904417' },
};
