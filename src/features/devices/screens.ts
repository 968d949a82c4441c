import type { Screens } from '@/core/navigation/params';

const plainHomes = () => import('./home/plainHomes');

export const deviceScreens = {
  AlarmNotifySettingsPage: async () =>
    (await import('./alarms/AlarmNotifySettingsPage')).AlarmNotifySettingsPage,
  DeviceAlarmMonitorPage: async () =>
    (await import('./alarms/DeviceAlarmMonitorPage')).DeviceAlarmMonitorPage,
  DeviceFirmwareUpgradePage: async () =>
    (await import('./firmware/DeviceFirmwareUpgradePage')).DeviceFirmwareUpgradePage,

  DeviceHomeInverterPage: async () => (await import('./home/DeviceHomeInverterPage')).DeviceHomeInverterPage,
  DeviceHomeMicroInverterPage: async () => (await plainHomes()).DeviceHomeMicroInverterPage,
  DeviceHomePcsPage: async () => (await plainHomes()).DeviceHomePcsPage,
  DeviceHomeMicroStorageSimplePage: async () => (await plainHomes()).DeviceHomeMicroStorageSimplePage,
  DeviceHomeBatteryPage: async () => (await plainHomes()).DeviceHomeBatteryPage,
  DeviceHomeOptimizerPage: async () =>
    (await import('./home/DeviceHomeOptimizerPage')).DeviceHomeOptimizerPage,
  DeviceHomeMeterPage: async () => (await import('./home/DeviceHomeMeterPage')).DeviceHomeMeterPage,
  DeviceHomeLoggerPage: async () => (await import('./home/DeviceHomeLoggerPage')).DeviceHomeLoggerPage,

  DeviceListPage: async () => (await import('./list/DeviceListPage')).DeviceListPage,
  DeviceDetailListPage: async () => (await import('./details/DeviceDetailListPage')).DeviceDetailListPage,

  DeviceMoreInfoPage: async () => (await import('./more-info/DeviceMoreInfoPage')).DeviceMoreInfoPage,
  DeviceHistoryChartPage: async () =>
    (await import('./history/DeviceHistoryChartPage')).DeviceHistoryChartPage,
} satisfies Screens;
