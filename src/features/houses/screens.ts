import type { Screens } from '@/core/navigation/params';

export const housesScreens = {
  AddHousePage: async () => (await import('./wizard/AddHousePage')).AddHousePage,
  EditNmiPage: async () => (await import('./wizard/EditNmiPage')).EditNmiPage,
  PickPowerSupplyModePage: async () =>
    (await import('./wizard/PickPowerSupplyModePage')).PickPowerSupplyModePage,
  PickSolarUseModePage: async () => (await import('./wizard/PickSolarUseModePage')).PickSolarUseModePage,
  PickBatteryModePage: async () => (await import('./wizard/PickBatteryModePage')).PickBatteryModePage,
  RegionPickerPage: async () => (await import('./regions/RegionPickerPage')).RegionPickerPage,
  AddressMapPage: async () => (await import('./location/AddressMapPage')).AddressMapPage,
  EditLongitudeLatitudePage: async () =>
    (await import('./location/EditLongitudeLatitudePage')).EditLongitudeLatitudePage,
  EditHouseAddressPage: async () => (await import('./location/EditHouseAddressPage')).EditHouseAddressPage,
  EditHouseNamePage: async () => (await import('./information/EditHouseNamePage')).EditHouseNamePage,
  TimezoneListPage: async () => (await import('./regions/TimezoneListPage')).TimezoneListPage,
  FamilyInformationPage: async () =>
    (await import('./information/FamilyInformationPage')).FamilyInformationPage,
  ElectricityPricePage: async () => (await import('./prices/ElectricityPricePage')).ElectricityPricePage,
  CurrencyListPage: async () => (await import('./prices/CurrencyListPage')).CurrencyListPage,
  FamilySettingPage: async () => (await import('./list/FamilySettingPage')).FamilySettingPage,
  FamilySharePage: async () => (await import('./people/FamilySharePage')).FamilySharePage,
  PickMemberRolePage: async () => (await import('./people/PickMemberRolePage')).PickMemberRolePage,
  AddFamilyMemberPage: async () => (await import('./people/AddFamilyMemberPage')).AddFamilyMemberPage,
  FamilyDeviceTopologyPage: async () =>
    (await import('./topology/FamilyDeviceTopologyPage')).FamilyDeviceTopologyPage,
  OperationMaintenancePage: async () =>
    (await import('./businesses/OperationMaintenancePage')).OperationMaintenancePage,
  AddOmBusinessPage: async () => (await import('./businesses/AddOmBusinessPage')).AddOmBusinessPage,
  AgencyInfoPage: async () => (await import('./businesses/AgencyInfoPage')).AgencyInfoPage,
} satisfies Screens;
