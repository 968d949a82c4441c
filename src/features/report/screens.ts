import type { Screens } from '@/core/navigation/params';

export const reportScreens = {
  HorizontalChartPage: async () => (await import('./chart/HorizontalChartPage')).HorizontalChartPage,
} satisfies Screens;
