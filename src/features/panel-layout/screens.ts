import type { Screens } from '../../core/navigation/params';

export const panelLayoutScreens = {
  SystemLayoutPage: async () => (await import('./viewer/SystemLayoutPage')).SystemLayoutPage,
} satisfies Screens;
