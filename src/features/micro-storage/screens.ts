import type { Screens } from '../../core/navigation/params';

export const microStorageScreens = {
  MicroStorageCDSetPage: async () => (await import('./plans/MicroStorageCDSetPage')).MicroStorageCDSetPage,
  MicroStorageCDPlanPage: async () => (await import('./plans/MicroStorageCDPlanPage')).MicroStorageCDPlanPage,
  DeviceHomeMicroStoragePage: async () =>
    (await import('./home/DeviceHomeMicroStoragePage')).DeviceHomeMicroStoragePage,
} satisfies Screens;
