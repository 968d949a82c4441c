import type { Screens } from '../../core/navigation/params';

export const housesScreens = {
  RegionPickerPage: async () => (await import('./location/RegionPickerPage')).RegionPickerPage,
  TimezoneListPage: async () => (await import('./location/TimezoneListPage')).TimezoneListPage,
  EditHouseNamePage: async () => (await import('./location/EditHouseNamePage')).EditHouseNamePage,
} satisfies Screens;
