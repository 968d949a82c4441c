import type { Screens } from '@/core/navigation/params';

const statistics = () => import('./statistics/pages');
const settings = () => import('./settings/SmartDeviceSettingPage');

export const smartDeviceScreens = {
  DeviceHomeSmartMeterPage: async () =>
    (await import('./meter/DeviceHomeSmartMeterPage')).DeviceHomeSmartMeterPage,
  DeviceHomeSmartSocketPage: async () =>
    (await import('./socket/DeviceHomeSmartSocketPage')).DeviceHomeSmartSocketPage,
  SmartMeterSettingPage: async () => (await settings()).SmartMeterSettingPage,
  SmartSocketSettingPage: async () => (await settings()).SmartSocketSettingPage,

  MicroStorageChartPage: async () => (await statistics()).MicroStorageChartPage,
  SmartMeterChartPage: async () => (await statistics()).SmartMeterChartPage,
  SmartSocketChartPage: async () => (await statistics()).SmartSocketChartPage,

  DeviceVersionPage: async () => (await import('./versions/DeviceVersionPage')).DeviceVersionPage,
  MicroStorageProtocolPage: async () =>
    (await import('./agreements/MicroStorageProtocolPage')).MicroStorageProtocolPage,

  DeviceHomeChargingPage: async () =>
    (await import('./charger/DeviceHomeChargingPage')).DeviceHomeChargingPage,
  ChargingPlanPage: async () => (await import('./charger/ChargingPlanPage')).ChargingPlanPage,
  ChargingRecordPage: async () => (await import('./charger/ChargingRecordPage')).ChargingRecordPage,
  AddChargerPage: async () => (await import('./charger/AddChargerPage')).AddChargerPage,
} satisfies Screens;
