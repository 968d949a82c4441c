import type { Screens } from '@/core/navigation/params';

export const developerScreens = {
  ApiSelectPage: async () => (await import('./ApiEnvironmentPage')).ApiEnvironmentPage,
  DeveloperPage: async () => (await import('./DeveloperPage')).DeveloperPage,
  ApiLogListPage: async () => (await import('./ApiLogListPage')).ApiLogListPage,
  ApiLogDetailPage: async () => (await import('./ApiLogDetailPage')).ApiLogDetailPage,
  TestPage: async () => (await import('./TestPage')).TestPage,
} satisfies Screens;
