import type { Screens } from '../../core/navigation/params';

export const provisioningScreens = {
  DeviceConfigWifiPage: async () => (await import('./wifi/DeviceConfigWifiPage')).DeviceConfigWifiPage,
  DeviceConfigMainPage: async () => (await import('./wifi/DeviceConfigMainPage')).DeviceConfigMainPage,
  DeviceConfigBlePage: async () => (await import('./bluetooth/DeviceConfigBlePage')).DeviceConfigBlePage,
} satisfies Screens;
