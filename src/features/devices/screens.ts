import type { Screens } from '../../core/navigation/params';

export const deviceScreens = {
  AlarmNotifySettingsPage: async () =>
    (await import('./alarms/AlarmNotifySettingsPage')).AlarmNotifySettingsPage,
  DeviceAlarmMonitorPage: async () =>
    (await import('./alarms/DeviceAlarmMonitorPage')).DeviceAlarmMonitorPage,
  DeviceFirmwareUpgradePage: async () =>
    (await import('./firmware/DeviceFirmwareUpgradePage')).DeviceFirmwareUpgradePage,
} satisfies Screens;
