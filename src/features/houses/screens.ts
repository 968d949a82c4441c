import type { Screens } from '../../core/navigation/params';

export const housesScreens = {
  EditHouseNamePage: async () => (await import('./location/EditHouseNamePage')).EditHouseNamePage,
} satisfies Screens;
