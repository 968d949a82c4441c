import type { Screens } from '../../core/navigation/params';

export const energyCostsScreens = {
  DynamicElectricityPage: async () =>
    (await import('./tariffs/DynamicElectricityPage')).DynamicElectricityPage,
} satisfies Screens;
