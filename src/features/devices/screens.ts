import type { Screens } from '../../core/navigation/params';

export const deviceScreens = {
  DeviceAlarmMonitorPage: async () =>
    (await import('./alarms/DeviceAlarmMonitorPage')).DeviceAlarmMonitorPage,
} satisfies Screens;
