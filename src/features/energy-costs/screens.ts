import type { Screens } from '@/core/navigation/params';

export const energyCostsScreens = {
  DynamicElectricityPage: async () =>
    (await import('./tariffs/DynamicElectricityPage')).DynamicElectricityPage,
  ElectricityTariffCodePage: async () =>
    (await import('./tariffs/ElectricityTariffCodePage')).ElectricityTariffCodePage,
  TariffCodeListPage: async () => (await import('./tariffs/TariffCodeListPage')).TariffCodeListPage,
  SetElectricityTariffPolicyPage: async () =>
    (await import('./tariffs/SetElectricityTariffPolicyPage')).SetElectricityTariffPolicyPage,
  PickItemPage: async () => (await import('./tariffs/PickItemPage')).PickItemPage,
  ManuallySettingElectricityPricesPage: async () =>
    (await import('./tariffs/ManuallySettingElectricityPricesPage')).ManuallySettingElectricityPricesPage,

  SupplyModePage: async () => (await import('./smart-mode/SupplyModePage')).SupplyModePage,
  ScheduleAddPage: async () => (await import('./smart-mode/ScheduleAddPage')).ScheduleAddPage,
  ScheduleTimePickerPage: async () =>
    (await import('./smart-mode/ScheduleTimePickerPage')).ScheduleTimePickerPage,
} satisfies Screens;
