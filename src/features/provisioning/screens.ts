import type { Screens } from '@/core/navigation/params';

export const provisioningScreens = {
  DeviceConfigWifiPage: async () => (await import('./wifi/DeviceConfigWifiPage')).DeviceConfigWifiPage,
  DeviceConfigMainPage: async () => (await import('./wifi/DeviceConfigMainPage')).DeviceConfigMainPage,
  DeviceConfigBlePage: async () => (await import('./bluetooth/DeviceConfigBlePage')).DeviceConfigBlePage,
  DeviceNetworkSettingsPage: async () =>
    (await import('./network/DeviceNetworkSettingsPage')).DeviceNetworkSettingsPage,
  DeviceCheckGuidePage: async () => (await import('./checks/DeviceCheckGuidePage')).DeviceCheckGuidePage,
  DeviceCheckPage: async () => (await import('./checks/DeviceCheckPage')).DeviceCheckPage,
  DeviceConfigVerifyPage: async () =>
    (await import('./checks/DeviceConfigVerifyPage')).DeviceConfigVerifyPage,
  AddLoggerGuidePage: async () => (await import('./add/AddLoggerGuidePage')).AddLoggerGuidePage,
  LocalControlTipsPage: async () => (await import('./scan/LocalControlTipsPage')).LocalControlTipsPage,
  ScanCodePage: async () => (await import('./scan/ScanCodePage')).ScanCodePage,
  QRCodeHelpPage: async () => (await import('./scan/QRCodeHelpPage')).QRCodeHelpPage,
  AddDevicePage: async () => (await import('./add/AddDevicePage')).AddDevicePage,
  AddDeviceSupplyInfoPage: async () =>
    (await import('./add/AddDeviceSupplyInfoPage')).AddDeviceSupplyInfoPage,
  MeterConfigPage: async () => (await import('./meter-clamps/MeterConfigPage')).MeterConfigPage,
  InputSnPage: async () => (await import('./add/InputSnPage')).InputSnPage,
} satisfies Screens;
