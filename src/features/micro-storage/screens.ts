/*
 * Maps the route names of this feature to functions that load their page components. Each page is
 * imported dynamically, so its module is evaluated when the loader is first called and not when
 * this map is read.
 */
import type { Screens } from '@/core/navigation/params';

/**
 * Checking with satisfies keeps the exact keys in the type, and samples.ts builds on them through
 * typeof.
 */
export const microStorageScreens = {
  // The key is the route name used for navigation and params, so renaming it means changing those
  // places too.
  MicroStorageCDSetPage: async () => (await import('./plans/MicroStorageCDSetPage')).MicroStorageCDSetPage,
  MicroStorageCDPlanPage: async () => (await import('./plans/MicroStorageCDPlanPage')).MicroStorageCDPlanPage,
  DeviceHomeMicroStoragePage: async () =>
    (await import('./home/DeviceHomeMicroStoragePage')).DeviceHomeMicroStoragePage,
  MicroStorageACOutputPowerPage: async () =>
    (await import('./output/MicroStorageACOutputPowerPage')).MicroStorageACOutputPowerPage,
  MicroStorageConsumePeriodPage: async () =>
    (await import('./output/MicroStorageConsumePeriodPage')).MicroStorageConsumePeriodPage,
  MicroStorageChangeModePage: async () =>
    (await import('./modes/MicroStorageChangeModePage')).MicroStorageChangeModePage,
  PortableModePage: async () => (await import('./modes/PortableModePage')).PortableModePage,
  MicroStorageSettingPage: async () =>
    (await import('./settings/MicroStorageSettingPage')).MicroStorageSettingPage,
  EmergencyPowerSettingPage: async () =>
    (await import('./settings/EmergencyPowerSettingPage')).EmergencyPowerSettingPage,
  // This page reads no route params, unlike the reserve setting above it.
  EmergencyElectricityPage: async () =>
    (await import('./settings/EmergencyElectricityPage')).EmergencyElectricityPage,
  DeviceLinkPreparePage: async () => (await import('./linking/DeviceLinkPreparePage')).DeviceLinkPreparePage,
  DeviceLinkMainPage: async () => (await import('./linking/DeviceLinkMainPage')).DeviceLinkMainPage,
} satisfies Screens;
